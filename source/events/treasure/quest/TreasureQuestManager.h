#pragma once

#include "engine/tables/Table.h"
#include "engine/time/DateTime.h"
#include "events/treasure/quest/TreasureQuestBoard.h"
#include "events/treasure/quest/TreasureQuestConfig.h"
#include "events/treasure/quest/TreasureQuestEmptyReward.h"
#include "framework/core/SingleTon.h"
#include "player/rewards/RewardReceipt.h"

class ZQKVDataBase;
struct PopupDataConfig;

// The rules of the treasure quest. Blue levels bring pickaxes, and each breaks one brick of the phase's board. When all gems
// of a board are found, its reward is paid and the next board is drawn; behind the last one waits the final reward.
//
// Everything is read from the store each time. What levels and the map ask is static: it doesn't need the instance, whose
// first use draws a board.
class TreasureQuestManager final : public SingleTon<TreasureQuestManager>
{
public:
    static constexpr const char* RowName = "TreasureQuest";
    static constexpr int FirstPhase = 1001, LastBoard = 1005, FinalScene = 1006;

    // ---- the event

    static PopupDataConfig* Row(); // null when there is none
    static bool IsTreasureQuestOpened();
    static void SetTreasureQuestOpened(bool isOpened);
    static DateTime GetOpenTime(); // the day on which it was opened; the default before
    static void UpdateOpenTime(DateTime date);
    static void CheckOpenTime();         // a week that a wrong clock has begun begins today
    static bool ActivityCrossesCycles(); // the week of that day is over
    static bool IsOver();                // that, or its row has closed
    static bool PickaxeCollectable();
    // Pickaxes, or a reward that waits behind the last gem: a week isn't wiped before these are used.
    static bool HasSomethingLeft();
    static void ResetAllData();

    static int GetPickaxeCount();
    static void IncreasePickaxe(int count);
    static void ReducePickaxe(int count);

    // ---- phases and boards

    static int GetActivityID(); // the current phase; 0 before the first
    static void UpdateActivityID(int phaseId);
    const TreasureQuestConfig* GetPhaseConfigById(int id) const; // null when there is none
    const TreasureQuestEmptyReward* GetEmptyRewardConfigById(int id) const;
    std::span<const TreasureQuestConfig> PhaseConfigs() const { return m_phases->data; }

    // Goes on to the next phase, and draws its board. False, and nothing changes, when there is no such phase.
    bool PlaceGemsRandomly(int maxTries = TreasureQuestBoard::MaxTries);
    TreasureQuestBoard LoadBoardState() const;
    bool IsPhaseComplete() const; // all gems of the current board are found

    // ---- digging

    struct Find
    {
        const TreasureQuestEmptyReward* reward = nullptr; // what lay below the brick, with its receipt
        RewardReceipt receipt;
        std::optional<PlacedGem> gem; // the one that is free now
    };
    // Breaks a brick for a pickaxe, and stores and pays all that follows from it. None without a pickaxe or a brick.
    std::optional<Find> Dig(BoardCell cell);
    BoardCell GetFirstGemFirstBlockPosition() const; // for the guide; -1, -1 without a gem

    // ---- rewards: paid once, and in one step with what they end

    std::optional<RewardReceipt> ClaimPhase(const TreasureQuestConfig& phase);
    std::optional<RewardReceipt> ClaimFinalReward(); // the event is over for this week
    float PhaseProgress() const;                     // in percent

    // ---- what the player has seen

    static bool NeedShowGuidePopup();
    static void SetShowGuidePopup(bool needShow);
    static bool NeedShowBrickGuide();
    static void SetNeedShowBrickGuide(bool needShow);
    static float GetRewardLastProgress(); // -1: none
    static void UpdateRewardLastProgress(float percent);

    static void ProcessVuzEvent(int stage, const CommomRewardData& gain);

private:
    void Init() override;
    static void SaveBoardState(const TreasureQuestBoard& board);
    static void SaveGemState(const TreasureQuestBoard& board);
    static void SaveBrickState(const TreasureQuestBoard& board);
    void ProcessReward(const PlacedEmptyReward& placed, Find& find) const; // pays it
    std::optional<TreasureQuestBoard> DrawBoard(const TreasureQuestConfig& phase, int maxTries) const;

    std::shared_ptr<TableAsset<TreasureQuestConfig>> m_phases;
    std::shared_ptr<TableAsset<TreasureQuestEmptyReward>> m_emptyRewards;
};

inline TreasureQuestManager& TheQuest() { return TreasureQuestManager::Instance(); }
