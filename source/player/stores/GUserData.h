#pragma once

#include "config/Ids.h"
#include "engine/time/DateTime.h"
#include "framework/core/ZQSingleton.h"
#include "player/LevelPlace.h"
#include "player/stores/PlayerStore.h"

#include <vector>

// The player's main store: coins, diamonds, energy, items and settings. Other features keep their own keys in the same file,
// through GetDataBase().
class GUserData final : public PlayerStore, public ZQSingleton<GUserData>
{
public:
    using Key = Enum_CD0_GConfig_k;
    using Item = Enum_CD0_GConfig_data;

    GUserData() : PlayerStore("ud.ndb") {}
    // A detached copy of a cloud image, for comparing. It touches no file.
    static GUserData ReadFromMemory(std::span<const std::uint8_t> bytes) { return GUserData(bytes); }

    // ---- values by their key in the global key table. A value that was never written reads as the table's default, and
    // without a row as `defaultValue`. P2 values exist once per world or item; P3 values have one more index.

    struct Which
    {
        constexpr Which(int id) : id(id) {}
        constexpr Which(Item item) : id(static_cast<int>(item)) {}
        int id;
    };
    int GetConfigValueIntP1(Key key, int defaultValue = 0);
    int GetConfigValueIntP2(Key key, Which p1, int defaultValue = 0);
    int GetConfigValueIntP3(Key key, Which p1, int p2, int defaultValue = 0);
    std::string GetConfigValueStringP1(Key key);
    std::string GetConfigValueStringP1_OnlySave(Key key); // ignores the table's default

    void SetConfigValueIntP1(Key key, int value);
    void SetConfigValueIntP2(Key key, Which p1, int value);
    void SetConfigValueIntP3(Key key, Which p1, int p2, int value);
    void SetConfigValueStringP1(Key key, std::string_view value);

    // A negative value spends. The result is clamped at 0.
    void AddConfigValueIntP1(Key key, int value);
    void AddConfigValueIntP2(Key key, Which p1, int value);
    void AddConfigValueIntP3(Key key, Which p1, int p2, int value);

    // For any database: the cloud save strips keys from its copy before the upload.
    static void DeleteKeyP1(ZQKVDataBase& store, Key key);
    static void DeleteKeyByPrefix(ZQKVDataBase& store, std::string_view idStart) { store.DeleteAll(idStart); }

    // The ends of unlimited energy and boosters are stored in local time. This shifts them when the time zone has changed,
    // so that travelling or restoring on another device neither adds nor takes time.
    void FollowTimeZone();

    // ---- energy ("thew"). Starting a level reserves a unit, which stays part of the stored value. A win releases it; else
    // the map charges it on entry.

    static constexpr int MAX_THEW_VALUE = 5, MAX_THEW_VALUE_PAID = 8; // the latter with the pass
    static int MaxThewValue();
    bool IsThewFull();
    bool HaveEnoughIthewToPlay();
    void SetCurrentThewValue(int thewValue); // ignored outside 0 to the maximum
    void SetFullIthew() { SetCurrentThewValue(MaxThewValue()); }

    int GetTempThewCostValue(); // the reserved units
    void IncreaseTempThewCostValue();
    void SubtractTempThewCostValue();
    void ClearTempThewCostValue();

    // Unlimited energy: a period in which levels cost nothing.
    void AddIthewTime(int seconds, bool fromPurchase = false);
    bool IsIthewInInfinite();
    int GetIthewTimeSeconds();                  // seconds left
    std::int64_t GetInfiniteRefreshTimeStamp(); // when it was last granted
    bool GetPurchaseuUlimitedThewStatus();
    void SetPurchaseUlimitedThewStatus(bool isBought);
    void CheckOldVersionThewData(); // converts an old version's end time, once; runs when the file opens

    // ---- items. Most are counted. A booster also has variants that hold seconds ("timed", "buf") or run until an end time
    // ("unlimited").

    static bool IsBaseItem(Item item);       // a counted booster
    static bool IsBufItem(Item item);        // a timed booster
    static Item GetRealItemEnum(Item item);  // the counted variant of a booster; other items unchanged
    static Item GetItemUnlimited(Item item); // the unlimited variant of a booster; other items unchanged

    int GetItemCount(Item item);
    void AddItemCount(Item item, int count);
    void SetItemUnlock(Item item, int state);
    static std::optional<LevelPlace> GetItemUnlockLevel(Item item); // the first level in which it can be used
    static bool IsItemUnlock(Item item);                            // whether the player is far enough on the map

    void AddItemBuf(Item item, int seconds); // for timed and unlimited items
    void SetItemBuff(Item item, int seconds);
    int GetItemBufSeconds(Item item);   // below 0 when an unlimited one has ended
    std::vector<Item> GetItemBufList(); // timed ones with seconds left

    // These take any variant of a booster for its unlimited one. Reading a booster clears it when the clock was set back.
    static constexpr DateTime UnlimitedItemTime{2022, 1, 1}; // stored times count from here
    static constexpr int UnlimitedItemDelaySeconds = 5;      // the grace that a level gets after the end
    void AddItemUnlimited(Item item, int seconds);
    void SetItemUnlimited(Item item, int seconds);
    enum class For { Level, Screen };
    bool HaveItemUnlimited(Item item, For what = For::Level);
    DateTime GetItemUnlimitedDateTime(Item item); // its end; UnlimitedItemTime when it isn't running
    void ClearItemUnlimitedById(Item item);

    // ---- plain keys

    std::string GetGUID(); // created on first use
    void UpdateLastPurchaseTime(DateTime dateTime);
    DateTime GetLastPurchaseDateTime(); // the year 1 when there was none

    void RemoveInterstitial();
    bool IsInterstitialRemoved() { return GetDataBase().ReadBool("KEY_REMOVE_INTERSTITIAL"); }
    bool IsDebugIntersititialEnabled() { return GetDataBase().ReadBool("KEY_ENABLE_DEBUG_INTERSTITIAL"); }
    static constexpr bool CanShowDebugView() { return false; } // whatever is stored: players never get the debug views
    void SetPlayedStartVideo(bool played) { GetDataBase().WriteBool("_PlayedStartVideo", played); }
    bool PlayedStartVideo() { return GetDataBase().ReadBool("_PlayedStartVideo"); }

    // asleep
    void ClearItemBufList();
    static void DeleteKeyP2(ZQKVDataBase& store, Key key, Which p1);
    static void DeleteKeyP3(ZQKVDataBase& store, Key key, Which p1, int p2);
    static int GetMaxThewNumber() { return MaxThewValue(); }
    void CostIthew(int value);
    int GetItemState(Item item);
    void SetEnableDebugIntersititial(bool on) { GetDataBase().WriteBool("KEY_ENABLE_DEBUG_INTERSTITIAL", on); }
    void SetEnableStarCheck(bool on) { GetDataBase().WriteBool("KEY_ENABLE_STARCHECK", on); }
    bool IsStarCheckEnable() { return GetDataBase().ReadBool("KEY_ENABLE_STARCHECK", true); }
    void SetCanShowDebugView(bool on) { GetDataBase().WriteBool("KEY_SHOW_DEBUG_VIEW", on); }
    void SetUnlockedMapKitchenID(int id) { GetDataBase().WriteInt("_MapKitchenID", id); }
    int GetUnlockedMapKitchenID() { return GetDataBase().ReadInt("_MapKitchenID", 10001); }
    void SetCurrentUnlockdFightKitchen(int kitchen) { GetDataBase().WriteInt("UnlockFightKitchen", kitchen); }
    int GetCurrentUnlockdFightKitchen() { return GetDataBase().ReadInt("UnlockFightKitchen"); }

private:
    explicit GUserData(std::span<const std::uint8_t> bytes) : PlayerStore(bytes) {}

    // Seconds by which an honest device's clock may differ from the server's. A step back of this size isn't tampering.
    static constexpr int ClockTolerance = 300;

    void Opened() override;
    void Restored() override;
    std::optional<int> CheckedSecondsLeft(Item unlimited, std::string_view setBackError);
};
