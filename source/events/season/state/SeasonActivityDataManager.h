#pragma once

#include "config/AddressableAssetManager.h"
#include "engine/base/PlugList.h"
#include "events/season/decoration/DecorationConfig.h"
#include "events/season/state/SeasonActivityRewardConfig.h"
#include "framework/core/SingleTon.h"
#include "framework/events/GameEvents.h"
#include "player/rewards/RewardReceipt.h"

#include <optional>

class ZQKVDataBase;
struct PopupDataConfig;
struct ShopDataConfig;

// The state of the season: a live event of some months with a map, a kitchen and levels of its own. At most one runs.
//
// Each level won is worth a star, or in a season without decorations a point of score. Stars are spent on decorations, and turn
// into score by that. Score opens the gifts on the map's path; behind the last one, the season goes on without an end.
//
// Beside that runs a small economy on the map: SeasonHen, SeasonHarvest, and the SeasonWheel on which its score is spent.
class SeasonActivityDataManager final : public SingleTon<SeasonActivityDataManager>
{
public:
    // ---- which season

    // The season in use. The map's icon sets it, and by it all tables are read; empty until then.
    const std::string& CurrentSeasonActivityName() const { return m_name; }
    void SetCurrentSeasonActivityName(const std::string& name) { m_name = name; }
    std::string GetActiveSeasonNameIgnoreLevel() const; // the one that runs now; empty when none does
    PopupDataConfig* Row() const;                       // of the season in use; null when there is none
    // The season isn't over, and its map was visited since it last began: its points are worth something.
    bool IsRunning() const;
    // The map's, and then those of all seasons, in case it is missing. Without a season in use, the first one is.
    std::vector<std::string> MapAddresses();
    bool IsLevelTrailerMode() const; // announced to a player who is below its level
    bool IsTrailerMode() const { return IsLevelTrailerMode(); }
    bool IsDecoratable() const;

    // ---- stars, score and levels

    int GetCurrentUserStar() const;
    int GetCurrentUserScore() const;
    void IncreaseCurrentUserStar(int starNum); // a level is won; or, below 0, stars are spent and become score
    void IncreaseCurrentUserScore(int score);
    void ClearUserScore(); // and the stars
    static constexpr GameEvent<> OnStarValueChangedAction{"SeasonStarValueChanged"};

    int GetCurrentPassLevelCount() const { return GetCurrentUserStar() + GetCurrentUserScore(); } // levels won
    int GetTotalNormalLevel() const; // before the endless ones
    int GetUserFightLevel() const;   // the next one
    bool NeedAddStar() const { return GetCurrentPassLevelCount() < GetTotalNormalLevel(); }
    static constexpr int PathPhase = 1, EndlessPhase = 2; // the path's gifts are waiting; all of them are collected
    bool IsEndlessMode() const { return GetCurrentPhase() > PathPhase || !NeedAddStar(); }
    int GetCurrentPhase() const;
    void SetCurrentPhase(int phase);
    bool NeedShowCurrencyStarBar() const { return IsDecoratable() && GetCurrentPhase() < EndlessPhase; }

    // Pays for a decoration task and records it, in one step. False, with nothing changed, without enough stars, or when it's
    // done already.
    bool Decorate(const DecorationConfig& task);

    // Score that the path hasn't counted up yet.
    int ActivityCollectAnimationScore() const { return m_collectAnimationScore; }
    bool NeedCollectAnimation() const { return m_collectAnimationScore > 0; }
    void CompleteCollectAnimation() { m_collectAnimationScore = 0; }

    // ---- the path's gifts, in the table's order

    using Gifts = std::vector<const SeasonActivityRewardConfig*>;
    Gifts GetRewardConfigs() const;
    bool IsAllAwardObtained() const;
    int GetObtainedReward() const; // how many are collected
    void ResetAwardStatus();
    // A season comes again each year. A gift that counts as collected, but isn't reached yet, was collected in an earlier one.
    void ForgetEarlierGifts();
    std::optional<RewardReceipt> Claim(const SeasonActivityRewardConfig& gift); // none: not due, or taken before

    // ---- what the player has seen

    bool SeasonActivityPopupDisplayed() const; // outside the trailer
    void SetSeasonActivityPopupDisplayed(bool displayed);
    bool NeedShowGuidePopup() const; // the map's rules, once for each player
    void SetShowGuidePopup(bool needShow);
    bool IsSeasonChatCompleted() const; // the opening conversation was offered
    void SetSeasonChatCompleted(bool completed);

    // ---- the end

    bool HasData() const;               // there is something to reset
    void ResetData();                   // the season in use is over, and the next one starts clean
    static inline Hook<void()> onReset; // ends what runs beside the season

    // ---- the double packs (SeasonActivityDataManagerPacks.cpp): a pair of products, cheaper or dearer

    bool CanShowDoublePack() const; // the map was entered in this season
    void SetCanShowDoublePack(bool canShow);
    bool NeedShowHighPricePack(); // decided once a season, by when the player has last bought anything
    void SetShowHighPricePack(bool isHigh);
    std::vector<const ShopDataConfig*> GetDisplayedDoublePacks(); // still on sale, the highest discount first
    bool IsDoublePackPurchased() { return GetDisplayedDoublePacks().empty(); }
    std::vector<int> GetHighPricePackAvatarReward() const;
    void ResetDoublePacks(); // all are for sale again, from the next visit of the map on

    // asleep
    static int GetTrailerDays() { return 0; }
    int GetNotObtainedDiamondCount() const;
    void ResetGuideData();
    bool ExsitNotObtainedAward() const; // one can be collected now

private:
    static ZQKVDataBase& Store();

    static std::string GetLastSeasonName(); // the one that began last

    std::string m_name;
    int m_collectAnimationScore = 0;
    // Read on first use, because rewards may ask before the table is there.
    mutable std::shared_ptr<TableAsset<SeasonActivityRewardConfig>> m_gifts;
};

inline SeasonActivityDataManager& TheSeason() { return SeasonActivityDataManager::Instance(); }
