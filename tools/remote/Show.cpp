/*
 * Raises an overlay or a dialog by its name. Show searches the Overlays table first and the
 * registered dialogs after it, so an overlay wins over a dialog of the same name. The text reaches
 * overlays only; a dialog shows its own sample instead.
 */
#include "Show.h"

#include "ui/dialogs/ZQUIDialogManager.h"
#include "ui/tips/FloatTips.h"
#include "ui/tips/MessageTips.h"
#include "ui/tips/OperationLoading.h"

#include <algorithm>

namespace
{
// For the coloured toasts, which go through other tips than the plain "toast".
void Toast(ZQFloatTipsColor::TipsColor color, const std::string& text)
{
    ZQFloatTipsColor::Options options;
    options.color = color;
    ZQFloatTipsColor::ShowTips(text, options);
}

struct Overlay
{
    const char* name;
    // A plain function pointer, so the entries in the table must be lambdas without captures.
    void (*show)(const std::string& text);
};
constexpr Overlay Overlays[] = {
    {"toast", [](const std::string& text) { FloatTips::ShowTips(text); }},
    {"toast-black", [](const std::string& text) { Toast(ZQFloatTipsColor::TipsColor::Black, text); }},
    {"toast-blue", [](const std::string& text) { Toast(ZQFloatTipsColor::TipsColor::Blue, text); }},
    {"toast-purple", [](const std::string& text) { Toast(ZQFloatTipsColor::TipsColor::Purple, text); }},
    {"message",
     [](const std::string& text) {
         MessageTips::ShowMessage({"News", text, "OK", ""});
     }},
    {"question",
     [](const std::string& text) {
         OverlayMessageTips::ShowMessage({"Question", text, "Yes", "No"});
     }},
    {"character",
     [](const std::string& text) {
         CharacterMessageTips::ShowMessage({"News", text, "OK", ""});
     }},
    {"wait", [](const std::string& text) { OperationLoading::Show(text, 5); }},
};
} // namespace

bool Show(const std::string& name, const std::string& text)
{
    // One side is a std::string, so this compares the text and not the pointers.
    for (const Overlay& overlay : Overlays)
        if (overlay.name == name) return overlay.show(text), true;
    const auto isIt = [&name](const DialogClass& dialog) { return dialog.name == name; };
    const auto found = std::find_if(DialogClass::All().begin(), DialogClass::All().end(), isIt);
    // Neither table knows the name, and nothing has been raised.
    if (found == DialogClass::All().end()) return false;
    found->showSample();
    return true;
}
