/*
 * Turns what a screen shows into plain text and compares it with the text kept for that screen.
 * WordsOf walks the shown nodes in order and leaves out what changes by itself or only decorates.
 * CompareWords takes its result, and on a difference writes the new text to the build folder and
 * fails with the lines that each side lacks.
 */
#include "lines/PageCheck.h"

#include "View.h"
#include "engine/base/Folders.h"
#include "engine/base/Format.h"
#include "engine/system/Device.h"
#include "engine/system/Files.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

#include <regex>
#include <sstream>

namespace
{
// Parts of figures, and the kit's plain parts: only its signs tell something, and variants such as "cell_claimed".
bool IsOrnament(const Sprite& sprite)
{
    // In the kit, "cell" is an ornament, while "cell_claimed", "check" and "padlock" count. Under
    // /Cook/ everything is an ornament, whatever its name.
    const std::string &address = sprite.Address(), &name = sprite.Name();
    const bool isPlain = address.find("/kit/") != address.npos && name.find('_') == name.npos;
    return (isPlain && name != "check" && name != "padlock") || address.find("/Cook/") != address.npos;
}

// The lines of one text that the other lacks.
std::string Without(std::string text, const std::string& other)
{
    // The line breaks around both make only whole lines match, and the one put in front keeps the
    // position found valid in the text itself. Each line removes one match, so repeated lines are
    // counted.
    std::istringstream lines(other);
    for (std::string line; std::getline(lines, line);)
        if (const std::size_t at = ("\n" + text).find("\n" + line + "\n"); at != text.npos)
            text.erase(at, line.size() + 1);
    return text;
}
} // namespace

std::string WordsOf(Node& root)
{
    // Drops tags and the last two digits of a time, so that a countdown reads the same a moment
    // later: "1:23:45" becomes "1:23".
    static const std::regex markupAndSeconds("<[^>]*>|:[0-9]{2}(?![0-9:])");
    std::string words, gap;
    for (const Node* node : View::ShownNodes(&root))
    {
        const Text* text = node->Get<Text>();
        const Image* image = node->Get<Image>();
        const Sprite* sprite = image ? image->GetSprite() : nullptr;
        // A sprite with borders is a frame and begins a new line, but only once something follows.
        // Frames within frames thus make one break.
        if (sprite && !sprite->GetBorders().IsEmpty() && !words.empty()) gap = "\n";
        if (sprite && !IsOrnament(*sprite)) words += std::exchange(gap, " ") + "[" + sprite->Name() + "]";
        if (text && !text->GetText().empty() && text->GetText() != Device::AppVersion()) // each release has another
            words += std::exchange(gap, " | ") + std::regex_replace(text->GetText(), markupAndSeconds, "");
    }
    return words + "\n";
}

void CompareWords(const std::string& screen, const std::string& words)
{
    const std::string file = "/screens/" + screen + ".txt";
    // A missing file counts as empty, and words end in a line break at least, so a new screen
    // fails until its text is kept.
    const std::string kept = Files::ReadIfThere(Folders::Game("/tests") + file).value_or("");
    if (words == kept) return;
    Files::MakeFolder(Folders::Game("/build/screens"));
    Files::Write(Folders::Game("/build") + file, words);
    DriverLine::Fail(
        Format("it says \"{0}\" in place of \"{1}\", or in another order. If that is meant: cp build{2} tests{2}",
               Without(words, kept), Without(kept, words), file));
}
