#pragma once

#include "engine/tables/Table.h"
#include "events/collection/drink_mixer/DrinkMixerRound.h"
#include "framework/core/SingleTon.h"
#include "player/rewards/RewardReceipt.h"

#include <optional>

struct PopupDataConfig;

// The drink mixer: each of its 15 levels hides an order of colours. The player fills a row of slots with bottles from the
// table; once it is full it is judged, right ones stay, wrong ones break, and the next round begins. Each bottle that is
// placed costs one of those that blue levels bring.
class DrinkMixerManager final : public SingleTon<DrinkMixerManager>
{
public:
    static constexpr int LastLevel = 15;
    static constexpr const char* RowName = "DrinkMixer"; // of the schedule
    static constexpr const char *KEY_DM_LEVEL = "KEY_DM_LEVEL", *KEY_DM_USER_SCORE = "KEY_DM_USER_SCORE",
                                *KEY_DM_MAIN_DISPLAYED = "KEY_DM_MAIN_DISPLAYED",
                                *KEY_DM_FAILED_FLAG = "KEY_DM_NORMAL_SCORE", *KEY_DM_GUIDE_FLAG = "KEY_DM_GUIDE_FLAG",
                                *KEY_DM_STEP = "KEY_DM_STEP", *KEY_DM_STEP_RECORD = "KEY_DM_STEP_RECORD",
                                *KEY_DM_COLOR_TARGET = "KEY_DM_COLOR_TARGET";
    using Color = DrinkMixerConfig::BottleColor;

    // ---- the schedule

    PopupDataConfig* Row() const; // null when there is none
    bool IsActAvailable() const;
    bool IsMainPopupDisplayed() const; // the player has been invited, and wins bottles from then on
    void SetMainPopupDisplayed(bool displayed);
    bool IsRunning() const { return IsActAvailable() && IsMainPopupDisplayed(); }
    bool NeedShowGuidePopup() const; // the rules, once for each player
    void SetShowGuidePopup(bool needShow);

    // ---- levels

    const std::vector<DrinkMixerConfig>& RewardConfigs() const { return _configs; }
    int GetCurrentUserLevel() const;
    const DrinkMixerConfig* GetCurrentMixConfig() const;
    const DrinkMixerConfig* GetFinalMixConfig() const;
    void IncreaseUserLevel();
    void ResetAllData(); // all but the guide flag and the target, which the next run replaces

    struct Win
    {
        const DrinkMixerConfig* row;
        RewardReceipt reward;
        // Of the last level, which also ends the event:
        std::optional<RewardReceipt> finalReward;
        int bottlesLeft = 0;
    };
    // Pays for a level whose latest round is all right, and goes on to the next one.
    std::optional<Win> ClaimLevel();

    // ---- bottles

    static constexpr int BottlesAfterALoss = 1;
    int GetCurrentUserScore() const;
    int GetCurrentLevelScore(bool isDifficultLevel) const; // what winning a blue level brings now
    void IncreaseUserScore(bool isDifficultLevel);         // such a level is won
    void IncreaseUserScore(int score);
    void SetFailedFlag(bool failed); // after a lost or abandoned level the next win brings a single bottle

    // ---- rounds

    std::vector<std::string> GetUserRoundRecord(); // begins the level's first round if need be
    std::string GetLatestRoundRecord();
    DrinkMixerRound LatestRound() { return DrinkMixerRound::Parse(GetLatestRoundRecord()); }
    void SaveUserRoundRecord(const std::string& userRecord);
    void AddUserRoundRecord(const std::string& userRecord);
    void ClearUserRoundRecord();
    std::vector<std::string> GetCurrentColorTarget() const;

    // Puts a bottle from the table into the first empty slot. False, with nothing changed, if the player has none.
    bool PlaceBottle(Color color);
    bool TakeBottleBack(Color color);          // false for one that has been judged
    bool IsRight(int slot, Color color) const; // slots count from 1
    bool IsSolved();                           // the latest round is all right
    // Judges a full round. True if all is right, which changes nothing; else the round's result is kept and the next one begins.
    bool JudgeRound();

    // asleep
    bool IsActivityFinished() const;
    void ClearUserScore();

private:
    void Init() override;
    bool HasRounds() const;
    void StartRounds(const DrinkMixerConfig& row);
    std::string RecordKey(int round) const { return KEY_DM_STEP_RECORD + std::to_string(round); }

    std::vector<DrinkMixerConfig> _configs;
};

inline DrinkMixerManager& TheMixer() { return DrinkMixerManager::Instance(); }
