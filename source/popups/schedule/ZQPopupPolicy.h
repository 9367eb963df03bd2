#pragma once

#include "popups/schedule/PopupDataConfig.h"
#include "ui/dialogs/ZQ47UIDialog.h"

// A dialog that can be bound to a schedule row. Features derive from PopupBase, which adds the row's product.
class ScheduledPopup : public ZQ47UIDialog
{
public:
    virtual void SetConfig(PopupDataConfig* config) = 0;

    bool IsAutoPopupAction = true; // false: the player has tapped its icon
};

// What a policy has opened for a row. Default: nothing, and the queue goes on at once.
struct OpenedPopup
{
    std::shared_ptr<ScheduledPopup> popup; // is bound to the row, and continues the queue when it closes
    bool isPage = false;                   // isn't bound, and has been given the queue's continuation

    static OpenedPopup Page() { return {.isPage = true}; }
};

// Adapts the schedule's rules to one event or offer. An optional answer replaces only the test that asks for it; none
// lets that test run. Policies hold no state. This class's own answers are those for a row without a policy.
class ZQPopupPolicy
{
public:
    using Row = PopupDataConfig;
    virtual ~ZQPopupPolicy() = default;

    // ---- gates of the queue and of the icon lists
    virtual bool CanShowPopup(Row&) const { return true; }
    virtual bool CanShowFloat(Row&) const { return true; }
    virtual bool CanShowExpiredFloat(Row&) const { return false; } // keeps the icon of a row that is unavailable
    virtual bool ShouldCheckDailyDisplayCount(Row&) const { return true; }
    virtual bool ShouldCheckSessionDisplayCount(Row&) const { return true; }
    virtual bool ShouldCheckEnterFightCount(Row&) const { return true; } // whether its popup waits for started levels

    // ---- notifications
    virtual void OnRefresh(Row&) const {}              // a run is over, and the next one begins
    virtual void OnMarkActivityFinished(Row&) const {} // before the flag is written
    virtual void OnFinishedStateReset(Row&) const {}   // after a refresh rule or a new date window has cleared the flag
    // True: OnFinishedStateReset is also called each time that the date test passes, so it must erase nothing.
    virtual bool ShouldResetFinishedStateWithinDates(Row&) const { return false; }

    // ---- the popup and the icon
    virtual Task<OpenedPopup> CreatePopup(Row&, std::string /*resourcePath*/, bool /*isAutoPopupAction*/) const
    {
        co_return OpenedPopup();
    }
    virtual std::optional<std::string> GetPopupResourcePath(Row&) const { return {}; }
    virtual std::optional<std::string> GetFloatResourcePath(Row&) const { return {}; }

    // ---- tests of availability
    virtual std::optional<bool> CheckActivityDate(Row&) const { return {}; }
    virtual std::optional<bool> CheckActivityFinished(Row&) const { return {}; } // asked only while the flag is set
    virtual std::optional<bool> CheckAvailableWeekDay(Row&) const { return {}; }
    virtual std::optional<bool> CheckAvailable(Row&) const { return {}; } // asked only while no count-down runs
    // Whether the end of the run would take what the player has collected or paid for. Then it waits for the server's time, and a
    // journey west to the day before its first day doesn't end it.
    virtual bool HasSomethingToLose(Row&) const { return false; }

    // ---- the count-down
    virtual std::optional<int> GetCountDownHours(Row&) const { return {}; }
    virtual std::optional<std::int64_t> GetCountDownStartTime(Row&) const { return {}; }
    virtual std::optional<std::int64_t> GetLeftCountDownSeconds(Row&) const { return {}; }
    virtual bool ShouldRecheckCountDownAfterRefresh(Row&) const { return false; }
};
