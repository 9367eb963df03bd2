#pragma once

#include "engine/ui/ScrollView.h"
#include "events/races/screens/RankingUserItem.h"

// A leaderboard that scrolls. It opens at the leaders, and later where the player last saw it, and lets them climb or fall to the
// rank they have now. The player's row stays in sight: out of view, it is pinned to the nearer edge.
//
// It sits on a kit `list`, whose node has a hidden child "UserItem", the original of the rows.
class RankingList final : public Component, public ZQUIObject
{
public:
    using OnGift = Action<RankingUserItem*>;
    void Show(RaceManager& race, const OnGift& onGift);
    Task<> ShowRankChange(); // from the rank that was shown last; block the input meanwhile

    RankingUserItem* PlayerItem() const { return m_player; }

    void Bind(Binder& b) override;
    void Created() override { BindNodeAndEvent(*this, GetNode()); }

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
    Task<> MoveOthers(int from, int to, float seconds);
    Task<> Climb(int from, int to);
    Task<> CountRank(int from, int to, float seconds);

    RaceManager* m_race = nullptr;
    Ref<ScrollView> m_scrollView;
    Ref<Node> m_template;
    Ref<RankingUserItem> m_player;
    std::vector<Ref<RankingUserItem>> _userItems;
    bool m_isClimbing = false;
};
