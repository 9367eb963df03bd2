#pragma once

#include "config/Enum_CD0_GConfig.h"
#include "engine/time/DateTime.h"
#include "framework/core/ZQSingleton.h"
#include "player/stores/PlayerStore.h"

#include <vector>

// What the player owns and has chosen: coins, diamonds, energy, items. All of it changes here and nowhere else. Many others
// keep keys of their own in the same file, by way of GetDataBase().
class GUserData final : public PlayerStore, public ZQSingleton<GUserData>
{
public:
    using Key = Enum_CD0_GConfig_k;
    using Item = Enum_CD0_GConfig_data;

    GUserData() : PlayerStore("ud.ndb") {}
    // Another player's things, or the same one's from the cloud, to look at.
    static GUserData ReadFromMemory(std::span<const std::uint8_t> bytes) { return GUserData(bytes); }

    // ---- values by their key in the global key table. Before the first one is written, the table's row tells what a new
    // player has, and without a row it is `defaultValue`. P2 are values that there are several of, one for each world or
    // item; P3 have another number beside that.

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
    std::string GetConfigValueStringP1_OnlySave(Key key); // whatever the table says

    void SetConfigValueIntP1(Key key, int value);
    void SetConfigValueIntP2(Key key, Which p1, int value);
    void SetConfigValueIntP3(Key key, Which p1, int p2, int value);
    void SetConfigValueStringP1(Key key, std::string_view value);

    // Less than 0 is spent. Nobody ever has less than nothing.
    void AddConfigValueIntP1(Key key, int value);
    void AddConfigValueIntP2(Key key, Which p1, int value);
    void AddConfigValueIntP3(Key key, Which p1, int p2, int value);

    static void DeleteKeyP1(ZQKVDataBase& store, Key key);

    // What runs until a time comes is written down in local time. A player who travels, or whose cloud comes from elsewhere,
    // keeps his hours.
    void FollowTimeZone();

    // ---- energy, which the game calls "thew". A level that has begun reserves a unit: it still counts as there, and the map
    // takes it when the player comes back without having won.

    static constexpr int MAX_THEW_VALUE = 5, MAX_THEW_VALUE_PAID = 8; // the latter with the pass
    static int MaxThewValue();
    static int GetMaxThewNumber() { return MaxThewValue(); }
    bool IsThewFull();
    bool HaveEnoughIthewToPlay();
    void SetCurrentThewValue(int thewValue); // one that can't be changes nothing
    void SetFullIthew() { SetCurrentThewValue(MaxThewValue()); }
    void CostIthew(int value);

    int GetTempThewCostValue(); // what is reserved
    void IncreaseTempThewCostValue();
    void SubtractTempThewCostValue();
    void ClearTempThewCostValue();

    // For a while, levels cost none.
    void AddIthewTime(int seconds, bool fromPurchase = false);
    bool IsIthewInInfinite();
    int GetIthewTimeSeconds();                  // left of it
    std::int64_t GetInfiniteRefreshTimeStamp(); // when it was last granted
    bool GetPurchaseuUlimitedThewStatus();
    void SetPurchaseUlimitedThewStatus(bool isBought);

    // ---- items. Of most the player has a number; some boosters hold seconds ("timed"), others run until a time comes
    // ("unlimited"). Where it says so, any kind of a booster stands for its unlimited one.

    int GetItemCount(Item item) { return GetConfigValueIntP2(Key::S_PropCount, item); }
    void AddItemCount(Item item, int count) { AddConfigValueIntP2(Key::S_PropCount, item, count); }
    int GetItemState(Item item);
    void SetItemUnlock(Item item, int state) { SetConfigValueIntP2(Key::S_PropState, item, state); }
    static bool IsItemUnlock(Item item); // whether the player is far enough on the map

    void AddItemBuf(Item item, int seconds); // timed and unlimited ones
    void SetItemBuff(Item item, int seconds);
    int GetItemBufSeconds(Item item);   // below 0 when an unlimited one has ended
    std::vector<Item> GetItemBufList(); // timed ones with seconds left
    void ClearItemBufList();

    void AddItemUnlimited(Item item, int seconds); // any kind
    void SetItemUnlimited(Item item, int seconds);
    enum class For { Level, Screen }; // a level lets it run 5 seconds longer than a screen shows
    bool HaveItemUnlimited(Item item, For what = For::Level);
    DateTime GetItemUnlimitedDateTime(Item item); // its end; long ago when it doesn't run
    void ClearItemUnlimitedById(Item item);

    // ---- other things that are remembered

    std::string GetGUID(); // made when first asked for
    void UpdateLastPurchaseTime(DateTime dateTime);
    DateTime GetLastPurchaseDateTime(); // the year 1 when there was none

    void RemoveInterstitial();
    bool IsInterstitialRemoved() { return GetDataBase().ReadBool("KEY_REMOVE_INTERSTITIAL"); }
    void SetEnableDebugIntersititial(bool on) { GetDataBase().WriteBool("KEY_ENABLE_DEBUG_INTERSTITIAL", on); }
    bool IsDebugIntersititialEnabled() { return GetDataBase().ReadBool("KEY_ENABLE_DEBUG_INTERSTITIAL"); }
    void SetEnableStarCheck(bool on) { GetDataBase().WriteBool("KEY_ENABLE_STARCHECK", on); }
    bool IsStarCheckEnable() { return GetDataBase().ReadBool("KEY_ENABLE_STARCHECK", true); }
    void SetPlayedStartVideo(bool played) { GetDataBase().WriteBool("_PlayedStartVideo", played); }
    bool PlayedStartVideo() { return GetDataBase().ReadBool("_PlayedStartVideo"); }
    void SetUnlockedMapKitchenID(int id) { GetDataBase().WriteInt("_MapKitchenID", id); }
    int GetUnlockedMapKitchenID() { return GetDataBase().ReadInt("_MapKitchenID", 10001); }
    void SetCurrentUnlockdFightKitchen(int kitchen) { GetDataBase().WriteInt("UnlockFightKitchen", kitchen); }
    int GetCurrentUnlockdFightKitchen() { return GetDataBase().ReadInt("UnlockFightKitchen"); }

private:
    explicit GUserData(std::span<const std::uint8_t> bytes) : PlayerStore(bytes) {}

    // Seconds by which a phone's clock may be ahead of the server's. What was granted by the one runs by the other, too.
    static constexpr int ClockError = 300;

    void Opened() override;
    void CheckOldVersionThewData();
    std::optional<int> UnlimitedSecondsLeft(Item unlimited);
};
