#pragma once

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/tables/Table.h"
#include "engine/time/DateTime.h"
#include "events/collection/album/Albums.h"
#include "events/collection/album/tables/AlbumCardConfig.h"
#include "events/collection/album/tables/AlbumChestConfig.h"
#include "events/collection/album/tables/AlbumGiftBagConfig.h"
#include "events/collection/album/tables/AlbumNameMap.h"
#include "events/collection/album/tables/AlbumPackConfig.h"
#include "events/collection/album/tables/AlbumSetConfig.h"
#include "framework/core/SingleTon.h"
#include "framework/events/ZQEventObserver.h"
#include "player/rewards/RewardReceipt.h"

#include <map>
#include <optional>

class ZQKVDataBase;
struct PopupDataConfig;

// A card that the player owns.
struct PlayerCardData
{
    int CardId = 0;
    int Count = 0;
    bool IsNew = false; // not yet seen on its set's page
};

// The card album. Packs hold cards, full sets pay a reward, and a full album begins a second time, with another. Duplicates turn
// into stars, which buy chests; an AlbumGiftBag is sold beside it. Albums differ in names and pictures, and share all other tables.
//
// The state is in the live events' store, under keys of the opened album. It lasts until the album is settled after its end.
class AlbumCollectionManager final : public SingleTon<AlbumCollectionManager>
{
public:
    using Pack = Props::Item; // CardPack1Star to CardPack5Star
    using Packs = std::vector<Pack>;
    using Cards = std::vector<const AlbumCardConfig*>;
    struct Progress
    {
        int owned = 0, total = 0; // different cards
        float Percent() const
        {
            return total == 0 ? 0.0f : 100.0f * static_cast<float>(owned) / static_cast<float>(total);
        }
    };

    static constexpr const char *Spring = Albums::All[0].name, *Summer = Albums::All[1].name,
                                *Trailer = "AlbumCollection_Trailer", *GiftBagRow = "AlbumCollectionPack";
    static constexpr int SecondPhase = 2;
    static constexpr Pack FreePack = Pack::CardPack2Star; // that each phase begins with

    // ---- which album

    bool IsAlbumOpened() const { return !CurrentActivityName().empty(); }
    std::string CurrentActivityName() const; // of the opened album; empty when there is none
    void SetOpenedAlbumActivityName(const std::string& activityName) const;
    // Opens an album and gives the player its first pack, in one step. False when one is open already.
    bool OpenAlbum(const std::string& activityName) const;
    static int GetActivityIndex(std::string_view activityName); // in Albums::All, from 1; else 0
    static const AlbumInfo& GetAlbumInfo(std::string_view activityName);
    int GetCurrentAlbumId() const; // the phase: 1 or 2
    void SetCurrentAlbumId(int albumId) const;

    PopupDataConfig* ScheduleRow() const;  // of the opened album; null when there is none
    bool IsAlbumActivityAvailable() const; // card packs can be used now
    bool IsLevelTrailerMode() const;       // announced to a player who is still below its level
    std::string GetActiveAlbumNameIgnoreLevel() const;

    // ---- the tables; null when there is no such row

    const AlbumCardConfig* GetCardConfig(int cardId) const;
    const AlbumCardConfig* GetCardConfig(int setId, int cardId) const;
    const Cards& GetCardConfigs(int setId) const;                                             // by id
    const std::vector<const AlbumSetConfig*>& SetConfigs() const { return Tables().setRows; } // by id
    std::span<const AlbumPackConfig> PackConfigs() const;
    std::span<const AlbumChestConfig> ChestConfigs() const;
    std::span<const AlbumGiftBagConfig> GiftBagConfigs() const;
    const AlbumSetConfig* GetSetConfig(int setId) const;
    const AlbumPackConfig* GetPackConfig(Pack pack) const;
    const AlbumPackConfig* GetPackConfigByLevel(int starLevel) const;
    const AlbumChestConfig* GetChestConfigByLevel(int level) const;
    int GetCardName(int cardId) const; // text ids; 0 when the opened album has no name for it
    int GetSetName(int setId) const;
    static int GetAlbumName(std::string_view activityName, int phase); // a text id

    // ---- cards and sets

    const std::vector<PlayerCardData>& PlayerCards() const; // in the order in which they came
    int GetCardCount(int cardId) const;
    void AddCard(int cardId, int count);
    bool IsSetComplete(int setId) const;
    Progress GetSetProgress(int setId) const;
    Progress GetAlbumProgress() const;
    bool IsAllSetsComplete() const;
    std::vector<int> GetCompletedUnclaimedSetIds() const; // by id
    bool IsSetRewardDue(int setId) const;
    bool IsAlbumToBeFinished() const; // it is full, and its prize or the second phase is still to come
    bool HasNewCardInSet(int setId) const;
    void SetSetCardsNotNew(int setId);
    void LoadPlayerData(); // again from the store, which was replaced
    void ClearCardData();
    void InvalidateAllSetsCompleteCache() { m_isAllSetsComplete.reset(); }

    // All cards of the album are there, or it begins anew: from now on, a card pack brings something else. It is raised again for
    // each further card.
    static constexpr GameEvent<> AlbumCollectionCompleteDelegate{"AlbumCollectionComplete"};
    static constexpr GameEvent<> OnPacksOpened{"AlbumPacksOpened"}; // and their cards have been seen

    // ---- rewards. Each marks, charges, grants and reports in one step. None: it isn't due, or was taken before.

    std::optional<RewardReceipt> ClaimSet(int setId);
    std::optional<RewardReceipt> ClaimAlbum(); // for all cards of the current phase
    // After the first phase's reward: the cards begin anew, with a free pack. Stars and unopened packs stay.
    bool BeginSecondPhase();
    bool IsAlbumCollectionComplete(int phase) const; // and its reward is claimed
    bool HasMoreToCollect() const { return IsAlbumOpened() && !IsAlbumCollectionComplete(SecondPhase); }
    const CommomRewardData& GetAlbumCompleteRewardData(int albumId) const;
    void ProcessResourceGetEvent(const CommomRewardData& reward, int albumSetId) const; // analytics

    // ---- stars and chests

    int GetStarCount() const;
    void AddStars(int count) const;
    bool ConsumeStars(int count) const;
    std::optional<RewardReceipt> BuyChest(const AlbumChestConfig& chest) const;

    // ---- card packs, which are items of the player's (packs/)

    void AddPack(Pack pack, int count) const;
    int GetPackCount(Pack pack) const;
    bool ConsumePack(Pack pack, int count) const;
    Packs GetUserPackIds() const; // one entry for each pack
    void ClearUserPack() const;

    // Takes a pack, and adds the cards that were drawn from it. They may be fewer than its row says.
    std::vector<int> OpenPack(Pack pack);
    // Turns all copies but one of these cards into stars. Returns the cards that had any.
    std::vector<int> ExchangeDuplicates(const std::vector<int>& cardIds);
    int ExchangeCardForStars(int cardId, int count); // the stars gained; 0 when there are too few duplicates
    int GetCardExchangeStars(int cardId) const;      // of one duplicate

    // The steps of a draw. They change nothing, and return 0 when no card is left to draw.
    std::vector<int> CalculatePackResults(const AlbumPackConfig& packConfig) const;
    int DrawGuaranteeCardByStar(int starLevel, const AlbumPackConfig& packConfig,
                                const std::vector<int>& excludeCardIds) const;
    int DrawLowestStarLevelNewCard(const std::vector<int>& excludeCardIds) const;
    static int DrawStarLevelByProbability(const AlbumPackConfig::Chances& probabilities);
    int DrawCardByStarLevel(int starLevel, const std::vector<int>& excludeCardIds) const;

    // ---- reminders of the end, red dots, and what the screens showed last

    bool NeedPopActivityEndTips() const;
    bool IsActivityEndTipsShowed(const char* key) const; // AlbumCollectionKeys::Tips1Day, Tips3Day or Tips7Day
    void SetActivityEndTipsShowed(const char* key) const;
    bool NeedShowFloatReddot() const;
    void SetNeedShowFloatReddot(bool needShow) const;
    bool NeedShowStoreReddot = true; // not saved
    float GetLastAlbumProgress() const;
    void SetLastAlbumProgress(float progress) const;
    float GetLastSetProgress(int setId) const;
    void SetLastSetProgress(int setId, float progress) const;

    // ---- resets

    void ResetAllData();   // the album is over
    void ResetPhaseData(); // keeps the stars, and the phases' marks

    static ZQKVDataBase& ActivityDataBase();

    // asleep
    std::string GetOpenedAlbumActivityName() const { return CurrentActivityName(); }
    Cards AllCardConfig() const;                                              // by id
    const std::map<int, Cards>& CardConfigs() const { return Tables().sets; } // by set
    void SetAlbumCollectionComplete(bool complete, int phase) const;
    const AlbumChestConfig* GetChestConfig(int chestId) const;

private:
    struct TableIndex
    {
        std::shared_ptr<TableAsset<AlbumCardConfig>> cardTable;
        std::shared_ptr<TableAsset<AlbumSetConfig>> setTable;
        std::map<int, const AlbumCardConfig*> cards;
        std::map<int, Cards> sets, levels;
        std::vector<const AlbumSetConfig*> setRows;
        std::map<std::pair<std::string, int>, int> cardNames, setNames;
    };
    const TableIndex& Tables() const;

    std::string GetKey(std::string_view keyName) const;
    PlayerCardData* FindCard(int cardId);
    void SaveCardsData();
    Cards CardsOfLevel(int cardLevel, const std::vector<int>& excludeCardIds) const;

    mutable TableIndex m_tables; // read on first use, because rewards may ask before the tables are there
    mutable std::optional<std::vector<PlayerCardData>> m_playerCards;
    mutable std::optional<bool> m_isAllSetsComplete;
};

inline AlbumCollectionManager& TheAlbum() { return AlbumCollectionManager::Instance(); }
