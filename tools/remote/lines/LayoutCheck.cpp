#include "lines/LayoutCheck.h"

#include "Finger.h"
#include "View.h"
#include "engine/base/Format.h"
#include "engine/drawing/Fonts.h"
#include "engine/drawing/Screen.h"
#include "engine/input/EventSystem.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/input/ZQSpriteTouch.h"

namespace
{
using Fault = std::optional<std::string>;

constexpr float Tolerance = 3;       // pixels
constexpr float SmallestText = 0.6f; // of the size that its style asks for,
constexpr float AmpleSize = 34;      // unless it is as large as this all the same, as long titles are
constexpr float SmallestSize = 22;   // as it is drawn: capitals of 1.3 mm on a phone

bool SpansWidth(const Rect& outer, const Rect& inner)
{
    return inner.min.x >= outer.min.x - Tolerance && inner.max.x <= outer.max.x + Tolerance;
}

bool Encloses(const Rect& outer, const Rect& inner)
{
    return SpansWidth(outer, inner) && inner.min.y >= outer.min.y - Tolerance && inner.max.y <= outer.max.y + Tolerance;
}

Rect WholeScreen() { return {{}, Screen::Size()}; }
Rect ScreenBoxOf(const Node& node) { return View::OnScreen(node, node.WorldBox()); }

// In the world, or outside a list's viewport: the player can bring it into view.
bool IsScrolledAway(const Node& node)
{
    const Node* above = &node;
    while (above && !(above->Get<Canvas>() && above->Get<Canvas>()->GetCamera())) above = above->Parent();
    if (!above) return true;
    const ScrollView* list = node.GetInParents<ScrollView>();
    return list && !Encloses(ScreenBoxOf(*list->Viewport()), ScreenBoxOf(node));
}

// A word that is longer than a line goes on in the next one. In Japanese that holds for phrases, in Chinese any letter may begin a line.
bool BreaksAWord(const Text& text, float scale)
{
    constexpr float Rounding = 0.03f;
    TextStyle style = text.Style();
    style.font = text.FontOfFamily();
    style.Resize(style.size * scale);
    return Fonts::Layout(text.GetText(), style, text.GetNode().Size().x, 1).partOfWordThatFits < 1 - Rounding;
}

// A text shrinks to fit its box, so one that is too long mostly shows as one that is too small.
Fault TextFault(Text& text, ReadBy readers)
{
    const std::string& words = text.GetText();
    if (words.empty()) return std::nullopt;
    if (words.find("Lan_") != words.npos) return "is a missing text";
    for (const char* placeholder : {"{0", "{1", "{2"})
        if (words.find(placeholder) != words.npos) return "has an unfilled placeholder";

    const Node& node = text.GetNode();
    const Text::Fit fit = text.Measure();
    if (fit.overflows) return "leaves its box";
    const float size = View::SizeOf(text);
    if (fit.scale < SmallestText && size < AmpleSize)
        return Format("fits its box only at {0}% of its size", std::lround(fit.scale * 100));
    if (readers == ReadBy::Players && std::round(size) < SmallestSize)
        return Format("is too small to read: {0} px", std::lround(size));

    if (BreaksAWord(text, fit.scale)) return "breaks a word";

    const Rect drawn = View::OnScreen(node, node.ToWorld().BoundsOf(fit.box));
    const Node* parent = node.Parent();
    const bool isOnPicture = parent && parent->Get<Image>() && ScreenBoxOf(*parent).Contains(drawn.Center());
    if (node.Size().x <= 0 && isOnPicture && !SpansWidth(ScreenBoxOf(*parent), drawn))
        return "has no box, and leaves the picture behind it";
    const bool isOnScreen = SpansWidth(WholeScreen(), drawn) && WholeScreen().Contains(drawn.Center());
    if (!isOnScreen && !IsScrolledAway(node)) return "leaves the screen";
    return std::nullopt;
}

Fault ButtonFault(Node& button)
{
    if (!button.Get<ZQUIButton>()->IsAnswered()) return "is a button that does nothing";
    const Rect box = ScreenBoxOf(button);
    const bool isBackdrop = Encloses(box, WholeScreen()); // "tap anywhere", behind the screen's content
    if (isBackdrop || IsScrolledAway(button)) return std::nullopt;
    if (!Encloses(WholeScreen(), box)) return "is off the screen";
    const Node* top = EventSystem::HitAt(View::CenterOnScreen(button)).node;
    if (top && top->Get<ZQSpriteTouch>()) return std::nullopt; // a hint, which goes at the next tap
    return Finger::Obstacle(button);
}
} // namespace

std::vector<std::string> FindLayoutFaults(Node& root, ReadBy readers)
{
    std::vector<std::string> faults;
    for (Node* node : View::ShownNodes(&root))
    {
        if (Text* text = node->Get<Text>())
            if (const Fault fault = TextFault(*text, readers))
                faults.push_back(Format("{0} \"{1}\" {2}", View::PathOf(*node), text->GetText(), *fault));
        if (node->Get<ZQUIButton>())
            if (const Fault fault = ButtonFault(*node)) faults.push_back(View::PathOf(*node) + " " + *fault);
    }
    return faults;
}
