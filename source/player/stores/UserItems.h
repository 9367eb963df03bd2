#pragma once

#include "config/Ids.h"
#include "engine/time/DateTime.h"
#include "player/LevelPlace.h"
#include "player/stores/TimeInDoubt.h"

#include <map>
#include <optional>
#include <string_view>
#include <vector>

class UserValues;

// The player's items. Most are counted. A booster also has variants that hold seconds ("timed", "buf") or run until an end time
// ("unlimited").
class UserItems
{
public:
    using Item = Enum_CD0_GConfig_data;

    explicit UserItems(UserValues& values) : m_values(values) {}

    static bool IsBaseItem(Item item);       // a counted booster
    static bool IsBufItem(Item item);        // a timed booster
    static Item GetRealItemEnum(Item item);  // the counted variant of a booster; other items unchanged
    static Item GetItemUnlimited(Item item); // the unlimited variant of a booster; other items unchanged

    int GetItemCount(Item item);
    void AddItemCount(Item item, int count);
    static std::optional<LevelPlace> GetItemUnlockLevel(Item item); // the first level in which it can be used
    static bool IsItemUnlock(Item item);                            // whether the player is far enough on the map

    void AddItemBuf(Item item, int seconds); // for timed and unlimited items
    void SetItemBuff(Item item, int seconds);
    int GetItemBufSeconds(Item item);   // below 0 when an unlimited one has ended
    std::vector<Item> GetItemBufList(); // timed ones with seconds left

    // These take any variant of a booster for its unlimited one. While the clock is behind a booster's start, that is suspended
    // until the server tells the time, and its end then moves along. One that would run for over 20 hours is cleared.
    static constexpr DateTime UnlimitedItemTime{2022, 1, 1}; // stored times count from here
    static constexpr int UnlimitedItemDelaySeconds = 5;      // the grace that a level gets after the end
    void AddItemUnlimited(Item item, int seconds);           // to what runs, or is suspended
    void SetItemUnlimited(Item item, int seconds);
    enum class For { Level, Screen };
    bool HaveItemUnlimited(Item item, For what = For::Level);
    // Its end, or UnlimitedItemTime when it isn't running. Writes: what has ended is forgotten, so that no clock can bring it back.
    DateTime GetItemUnlimitedDateTime(Item item);
    void ClearItemUnlimitedById(Item item);
    void FollowServerTime();                   // corrects what a wrong clock has dated
    void ForgetDoubts() { m_inDoubt.clear(); } // another save has taken its place

    // asleep
    void ClearItemBufList();
    int GetItemState(Item item);
    void SetItemUnlock(Item item, int state);

private:
    TimedPeriod UnlimitedPeriod(Item unlimited);
    void StoreUnlimited(Item unlimited, const TimedPeriod& period);
    std::optional<int> CheckedSecondsLeft(Item unlimited, std::string_view setBackError);

    UserValues& m_values;
    std::map<Item, TimeInDoubt> m_inDoubt; // unlimited ones
};

UserItems& TheItems();
