#pragma once

#include "config/Ids.h"
#include "player/stores/PlayerStore.h"

// The numbers and texts of the player's main store, by their key in the global key table. A value that was never written reads
// as the table's default, and without a row as `defaultValue`. P2 values exist once per world or item; P3 values have one more
// index.
class UserValues : public PlayerStore
{
public:
    using Key = Enum_CD0_GConfig_k;
    struct Which
    {
        constexpr Which(int id) : id(id) {}
        constexpr Which(Enum_CD0_GConfig_data item) : id(static_cast<int>(item)) {}
        int id;
    };
    int GetConfigValueIntP1(Key key, int defaultValue = 0);
    int GetConfigValueIntP2(Key key, Which p1, int defaultValue = 0);
    std::string GetConfigValueStringP1(Key key);
    std::string GetConfigValueStringP1_OnlySave(Key key); // ignores the table's default

    void SetConfigValueIntP1(Key key, int value);
    void SetConfigValueIntP2(Key key, Which p1, int value);
    void SetConfigValueStringP1(Key key, std::string_view value);

    // A negative value spends. The result is clamped at 0.
    void AddConfigValueIntP1(Key key, int value);
    void AddConfigValueIntP2(Key key, Which p1, int value);

    // For any database: the cloud save strips keys from its copy before the upload.
    static void DeleteKeyP1(ZQKVDataBase& store, Key key);
    static void DeleteKeyByPrefix(ZQKVDataBase& store, std::string_view idStart) { store.DeleteAll(idStart); }

    // The ends of unlimited energy and boosters are stored in local time. This shifts them when the time zone has changed,
    // so that travelling or restoring on another device neither adds nor takes time.
    virtual void FollowTimeZone() = 0;
    // Seconds by which an honest device's clock may differ from the server's. A step back of this size isn't tampering.
    static constexpr int ClockTolerance = 300;

    // asleep
    static void DeleteKeyP2(ZQKVDataBase& store, Key key, Which p1);
    static void DeleteKeyP3(ZQKVDataBase& store, Key key, Which p1, int p2);
    void AddConfigValueIntP3(Key key, Which p1, int p2, int value);
    int GetConfigValueIntP3(Key key, Which p1, int p2, int defaultValue = 0);
    void SetConfigValueIntP3(Key key, Which p1, int p2, int value);

protected:
    using PlayerStore::PlayerStore;
};
