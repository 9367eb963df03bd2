/*
 * Builds the reward rows of a won season level from a single template, so that each reward type
 * has a class of its own for WinAwards::Add while they share the loading code. The type is fixed
 * at compile time and picks the icon, which is loaded asynchronously.
 */
#pragma once

#include "events/season/levels/SeasonIcons.h"
#include "framework/assets/ZQGameResManager.h"
#include "level/popups/win/ZQ_Popup_Win_Award.h"

// A row of a season win. Only its icon differs.
template <ZQ_RewardType Type>
class SeasonAward final : public ZQ_Popup_Win_Award
{
public:
    ZQ_RewardType ShowRewardType() const override { return Type; }
    Task<> OnLoadIcon() override { ShowIcon(co_await ZQGameResManager::LoadAssetAsync<Sprite>(Icon())); }

private:
    static std::string Icon()
    {
        switch (Type)
        {
        case ZQ_RewardType::SeasonScore: return SeasonIcons::Star;
        case ZQ_RewardType::SeasonPlacementScore: return SeasonIcons::PlacementScore;
        case ZQ_RewardType::SeasonRankScore: return SeasonIcons::RankScore;
        // SeasonCoin ends up here. Its picture is asked for at run time, since it changes with the
        // win-streak mode.
        default: return SeasonIcons::Coin();
        }
    }
};
using ZQ_Popup_Win_SeasonScore = SeasonAward<ZQ_RewardType::SeasonScore>;
using ZQ_Popup_Win_SeasonPlacementScore = SeasonAward<ZQ_RewardType::SeasonPlacementScore>;
using ZQ_Popup_Win_SeasonCoin = SeasonAward<ZQ_RewardType::SeasonCoin>;
using ZQ_Popup_Win_SeasonRankScore = SeasonAward<ZQ_RewardType::SeasonRankScore>;
