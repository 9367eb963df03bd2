#pragma once

#include "level/engine/tables/LevelType.h"
#include "player/rewards/RewardReceipt.h"
#include "popups/schedule/PopupDataConfig.h"

#include <optional>

// What the yacht and the dining car have in common: a ladder of levels on a map of its own. Who loses or quits a level, or is
// killed in one, falls back.
class Voyage
{
public:
    static constexpr int BlockLength = 5; // the steps that are shown together

    const LevelType levelType;
    const char* const rowName; // of the schedule
    PopupDataConfig* Row() const;
    bool IsOpen() const;
    void OpenMap() const;

    virtual int LevelToPlay() const = 0; // from 1; past the last level once all are won
    virtual void CountWin() = 0;
    virtual int LevelAfterFall() const = 0;
    virtual void FallBack() = 0;
    virtual void StartNextRun() = 0;
    bool HasProgressToLose() const { return LevelAfterFall() < LevelToPlay(); }

    // Pays the next prize that is due. After the last one, Finish ends the event until its next run.
    struct Prize
    {
        RewardReceipt reward;
        bool isLast = false;
    };
    std::optional<Prize> ClaimPrize();
    virtual void Finish();
    // For a run that has closed before the player was back on the map.
    void PayRemaining();

    bool IsOnScreen() const; // one of its levels, up to the way back to the map
    // While a level runs. Who finds it set outside of one was killed there.
    bool IsInLevel() const;
    virtual void SetInLevel(bool isInLevel);
    void SettleUnfinishedLevel();

    // The invitation has been shown. From then on the icon leads to the map.
    bool IsPopupDisplayed() const;
    void SetPopupDisplayed(bool isDisplayed);

protected:
    struct Keys // of the main store
    {
        const char *inLevel, *popupDisplayed;
    };
    Voyage(LevelType levelType, const char* rowName, Keys keys, int analyticsMap)
        : levelType(levelType), rowName(rowName), m_keys(keys), m_analyticsMap(analyticsMap)
    {
    }
    ~Voyage() = default;
    static ZQKVDataBase& Store();

private:
    virtual std::optional<Prize> PayPrize() = 0;

    const Keys m_keys;
    const int m_analyticsMap;
};
