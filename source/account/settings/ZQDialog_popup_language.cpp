/*
 * Colours one button per language and switches the game to the one that is tapped. Languages,
 * m_BtnImageList and m_BtnTextList share one index, so their order must agree. A tap moves the
 * highlight at once and then starts the asynchronous change, while OnShow takes the highlight from
 * the current language.
 */
#include "account/settings/ZQDialog_popup_language.h"

#include "engine/base/Format.h"
#include "engine/base/Trim.h"
#include "platform/support/ZQAIHelper.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/tips/WaitOverlay.h"

namespace
{
constexpr auto& Languages = ZQLanguageManager::Languages;

// "en" gives Bg/content/btn_language_en, another language such as "de" gives
// Bg/content/btn_purchase_de. The prefab's node names must match.
std::string ButtonOf(std::string_view language)
{
    return Format("Bg/content/btn_{0}_{1}", language == "en" ? "language" : "purchase", language);
}

constexpr Color Rgb(int r, int g, int b)
{
    // Without the casts, integer division would turn 134 / 255 into 0 instead of about 0.525.
    return {static_cast<float>(r) / 255, static_cast<float>(g) / 255, static_cast<float>(b) / 255, 1};
}
constexpr Color BackgroundColor = Rgb(255, 255, 255), BackgroundSelectedColor = Rgb(134, 205, 33);
constexpr Color TextColor = Rgb(140, 82, 47), TextSelectedColor = Rgb(255, 245, 227);
} // namespace

REGISTER_DIALOG(ZQDialog_popup_language);

void ZQDialog_popup_language::Show() { ZQUIDialogManager::ShowDialog<ZQDialog_popup_language>(); }

void ZQDialog_popup_language::Bind(Binder& b)
{
    for (std::size_t i = 0; i < std::size(Languages); i++)
    {
        const std::string button = ButtonOf(Languages[i]);
        b.Node(button, m_BtnImageList[i]);
        b.Node(button + "/Text", m_BtnTextList[i]);
        b.Button(button, [this, lan = Languages[i]] { OnBtn_Language(lan); });
    }
    b.Button("Bg/btn_close", this, &ZQDialog_popup_language::OnBtn_Close);
}

void ZQDialog_popup_language::OnBtn_Language(std::string_view lan)
{
    Highlight(lan);
    OnChangeLanguage(std::string(lan));
}

void ZQDialog_popup_language::OnShow()
{
    ZQ47UIDialog::OnShow();
    Highlight(ZQLanguageManager::Instance().CurrentLan());
}

void ZQDialog_popup_language::Highlight(std::string_view lan)
{
    // Repaints all buttons, so the former choice loses its colours without being remembered. A
    // language outside the list leaves none highlighted.
    for (std::size_t i = 0; i < std::size(Languages); i++)
    {
        const bool isSelected = Languages[i] == lan;
        m_BtnImageList[i]->SetColor(isSelected ? BackgroundSelectedColor : BackgroundColor);
        m_BtnTextList[i]->SetColor(isSelected ? TextSelectedColor : TextColor);
    }
}

Task<> ZQDialog_popup_language::OnChangeLanguage(std::string lan)
{
    lan = std::string(Trim(lan));
    if (lan.empty()) co_return;
    const WaitOverlay wait{std::chrono::seconds(10), WaitOverlay::NoMessage};
    // Has to come before the next statement, which moves lan away.
    ZQAIHelper::UpdateLanguage(lan);
    co_await ZQLanguageManager::Instance().SetLanguageAsync(std::move(lan));
}
