#pragma once

#include "events/races/screens/RankingUserItem.h"

// The rows of a race on its page. They stand as the player last saw them, and then let him climb or fall to the rank he has now.
class Leaderboard : public Component, public ZQUIObject
{
public:
    using OnGift = Action<RankingUserItem*>;
    virtual void Show(RaceManager& race, const OnGift& onGift) = 0;
    virtual Task<> ShowRankChange() = 0; // from the rank that was shown last; block the input meanwhile

    RankingUserItem* PlayerItem() const { return _playerItem; }

protected:
    // The steps of a climb: the player's row is lifted out, counts its ranks, and bounces as it comes down. `scale` is its own.
    static constexpr float LiftSeconds = 0.3f;
    static Task<> Lift(Node& row);
    static Task<> Bounce(Node& row, Vec2 scale);
    Task<> CountRank(int from, int to, float seconds);

    RaceManager* m_race = nullptr;
    Ref<RankingUserItem> _playerItem;
};
