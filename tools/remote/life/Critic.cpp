#include "life/Critic.h"

#include "View.h"
#include "engine/base/Format.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "map/floats/FloatItem.h"
#include "map/floats/FloatPanel.h"
#include "player/stores/GUserGuideData.h"
#include "popups/schedule/PopupDataConfig.h"

namespace
{
Rect BoxOf(const Node& node) { return View::OnScreen(node, node.WorldBox()); }

// Of its capitals: a line is higher than what is drawn in it.
Rect BoxOf(Text& text)
{
    constexpr float CapitalHeight = 0.6f; // of the font's size
    const Rect line = View::OnScreen(text.GetNode(), text.GetNode().ToWorld().BoundsOf(text.Measure().box));
    return Rect::FromCenter(line.Center(), {line.Size().x, CapitalHeight * View::SizeOf(text)});
}

bool Hides(const Rect& cover, const Rect& words)
{
    constexpr float Tolerance = 4; // pixels
    const Vec2 overlap{std::min(cover.max.x, words.max.x) - std::max(cover.min.x, words.min.x),
                       std::min(cover.max.y, words.max.y) - std::max(cover.min.y, words.min.y)};
    return overlap.x > Tolerance && overlap.y > Tolerance;
}

// Nodes are drawn in their order, so only what comes later can cover a text.
std::optional<std::string> CoverOf(Text& text, const std::vector<Node*>& drawn)
{
    const auto isOther = [icon = text.GetNode().GetInParents<FloatItem>()](const Node* node) {
        const auto* other = node->GetInParents<FloatItem>();
        return other && other != icon;
    };
    const Rect words = BoxOf(text);
    for (auto later = std::ranges::find(drawn, &text.GetNode()); later != drawn.end(); ++later)
        if ((*later)->Get<Image>() && isOther(*later) && Hides(BoxOf(**later), words)) return View::PathOf(**later);
    return std::nullopt;
}

bool IsEvent(const PopupDataConfig& row)
{
    using enum Enum_PopupDataConfig_PopupType;
    return row.PopupType == Activity || row.PopupType == BlueLevelActivity || row.PopupType == FlagLevelActivity;
}

bool HasGained(Belongings::Amounts& since)
{
    const auto isMore = [&since](const auto& kind) { return kind.second > since[kind.first]; };
    return std::ranges::any_of(Belongings::CountWithTimes(), isMore);
}

// Without what only counts, and has changed since he read it last.
std::string WordsOn(Node& page)
{
    std::string words;
    for (Node* node : View::ShownNodes(&page))
        if (const Text* text = node->Get<Text>(); text && text->GetText().find_first_of("0123456789") != 0)
            words += text->GetText() + " ";
    return words;
}
} // namespace

void Critic::LooksAlongTheIcons()
{
    for (const FloatPanel* strip : Scene::Current().FindAll<FloatPanel>())
    {
        const std::vector<Node*> drawn = View::ShownNodes(&strip->GetNode());
        for (Node* node : drawn)
            if (Text* text = node->Get<Text>(); text && !text->GetText().empty())
                if (const auto cover = CoverOf(*text, drawn))
                    complaints.insert(Format("{0} covers the words of {1}", *cover, View::PathOf(*node)));
    }
}

// What he gains there he may have spent again when he is back on the map.
void Critic::LooksIntoHisPurse()
{
    if (m_invitation && HasGained(m_ownedBefore)) invitations.back().isGift = true;
}

// Some lessons belong to their level, and are never done.
void Critic::FollowsLessons(const std::vector<int>& steps, Node* page)
{
    m_lessonPage = page;
    if (std::exchange(m_steps, steps.size()) == steps.size()) return; // still the same one, or the next isn't shown yet
    m_lesson = steps.back();
    if (GUserGuideData::Instance().HasGuideComplete(m_lesson))
        complaints.insert(Format("lesson {0} comes a second time", m_lesson));
}

void Critic::SeesPopup(PopupDataConfig& row)
{
    m_opened = &row;
    m_ownedBefore = Belongings::CountWithTimes();
}

void Critic::ReadsPage(Node& page, bool hasAnythingToDo)
{
    const auto isCalled = [&page](std::string_view kind) { return page.Name().find(kind) != std::string::npos; };
    constexpr int LookAtUpgrades = 220; // he may have bought them by himself
    const int lesson = std::exchange(m_lesson, 0);
    PopupDataConfig* row = std::exchange(m_opened, nullptr);
    m_isInviting = row && IsEvent(*row) && !isCalled("Reward");
    if (m_isInviting)
    {
        m_invitation = &page;
        invitations.push_back(
            {Format("{0} since {1}", row->resourceName, row->GetCountDownStartTime()), WordsOn(page)});
    }
    else if (!row && lesson != 0 && lesson != LookAtUpgrades && m_lessonPage != &page && !hasAnythingToDo &&
             !isCalled("Tips")) // which are to be read
        complaints.insert(Format("lesson {0} leads to {1}, where nothing can be done", lesson, View::PathOf(page)));
}

void Critic::Taps(bool isGreenButton)
{
    m_lesson = 0;
    m_opened = nullptr; // he has gone on to another page
    if (std::exchange(m_isInviting, false)) invitations.back().isAccepted = isGreenButton;
}
