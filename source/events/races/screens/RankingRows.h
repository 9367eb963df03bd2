#pragma once

#include "events/races/screens/Leaderboard.h"

// A short leaderboard that doesn't scroll. The node's children "1", "2" and so on are its places, with a row in each.
class RankingRows final : public Leaderboard
{
public:
    void Show(RaceManager& race, const OnGift& onGift) override;
    Task<> ShowRankChange() override;

    void Bind(Binder&) override {}

private:
    Task<> MoveTo(std::vector<RankingUserItem*> ranked);

    std::vector<RankingUserItem*> m_rows; // from the first place down
};
