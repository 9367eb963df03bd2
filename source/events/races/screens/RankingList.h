#pragma once

#include "engine/ui/ScrollView.h"
#include "events/races/screens/Leaderboard.h"

// A leaderboard that scrolls. It opens at the leaders, and later where the player last saw it. The player's row stays in sight:
// out of view, it is pinned to the nearer edge.
//
// It sits on a kit `list`, whose node has a hidden child "UserItem", the original of the rows. A list whose height is a multiple
// of a row and the gap shows whole rows at both ends.
class RankingList final : public Leaderboard
{
public:
    void Show(RaceManager& race, const OnGift& onGift) override;
    Task<> ShowRankChange() override;

    void Bind(Binder& b) override;
    void Created() override { BindNodeAndEvent(*this, GetNode()); }
    void RectResized() override { AdjustPlayerItemPosition(); } // also when it comes back from below another page

private:
    static constexpr float Gap = 10; // between rows, and around them
    float Step() const { return m_template->Size().y + Gap; }
    Vec2 SlotOf(int rank) const { return {0, -m_template->Size().y / 2 - Gap - Step() * static_cast<float>(rank - 1)}; }
    float ViewHeight() const { return m_scrollView->Viewport()->Size().y; }
    float Offset() const { return m_scrollView->Content()->At().y; } // how far it is scrolled down
    float OffsetFor(int rank) const;                                 // with that rank in the middle
    float Clamped(float offset) const;
    void ScrollTo(float offset);

    void AdjustPlayerItemPosition();
    void PutPlayerBack();
    Task<> Climb(int from, int to);
    Task<> Slide(int from, int to);
    Task<> Travel(int from, int to);
    void MoveOthers(int from, int to, float seconds);

    Ref<ScrollView> m_scrollView;
    Ref<Node> m_template;
    std::vector<Ref<RankingUserItem>> _userItems;
    bool m_isClimbing = false;
};
