#pragma once

#include "account/cloud/SaveStores.h"
#include "engine/time/Task.h"
#include "framework/core/ZQSingleton.h"
#include "platform/ZQBaseSDKManager.h"

#include <chrono>
#include <map>

// How long the player waits for the account service.
constexpr std::chrono::seconds AccountTimeout(10);

// The cloud save. It copies the stores into the native layer's slots, has those uploaded (a commit), and replaces the save
// by the cloud's. README.md says why no failure loses a save.
class ZQRemoteStorage final : public ZQSingleton<ZQRemoteStorage>
{
public:
    using Bytes = std::vector<std::uint8_t>;

    static constexpr const char* KEY___SyncCheck__ = "b2"; // the time of the last commit
    static constexpr const char *KEY_GUserData = "a0", *KEY_GUserLevelData = "a1", *KEY_SGameLevelStats = "c0",
                                *KEY_GUserGuideData = "c2", *KEY_RankData = "c5", *KEY_GUserMapData = "d0",
                                *KEY_GDecoration = "d2", *KEY_GUserActivityData = "d3";
    // Reserved for stores that stay on the device.
    static constexpr const char *KEY_GUserLocalData = "a9", *KEY_SGameLevelStatsD = "c1", *KEY_GDailyTask = "d1";

    // ---- a slot's text: the store's image, gzipped twice, in base64, escaped to letters and digits (SlotText.cpp)

    // Both log an error when they give none.
    static std::optional<std::string> GetZipString(std::span<const std::uint8_t> data);
    static std::optional<Bytes> GetZipBytes(std::string_view data);
    static std::string Encode(std::string_view data);
    static std::string Decode(std::string_view data);

    // ---- writing slots and committing. None of it happens before the login has answered, or while a choice is open

    // Starts the native login. `initComplete` gets its first answer; `needUpdate` runs if the two saves must be compared.
    void Init(ZQBaseSDKManager::Result initComplete, Action<> needUpdate);
    void OnStorageCallback(bool success);
    bool IsInited() const { return m_RemoteStorageInited; }

    static void SaveAllData(); // compresses only the stores that have changed
    static Task<> SaveSoon();  // the same once for all calls in a frame, after the stores themselves are saved
    void SaveUserData() { Save(KEY_GUserData, "SaveUserData"); }
    void SaveGameLevel() { Save(KEY_GUserLevelData, "SaveGameLevel"); }
    void SaveSGameLevelStats() { Save(KEY_SGameLevelStats, "SaveSGameLevelStats"); }
    void SaveGUserGuideData() { Save(KEY_GUserGuideData, "SaveGUserGuideData"); }
    void SaveUserMapData() { Save(KEY_GUserMapData, "SaveUserMapData"); }
    void SaveDecorationData() { Save(KEY_GDecoration, "SaveDecorationData"); }
    void SaveUserActivityData() { Save(KEY_GUserActivityData, "SaveUserActivityData"); }
    void SaveLocalRank() { Save(KEY_RankData, "SaveLocalRank"); }
    void SaveUserLocalData() const { MayWrite("SaveUserLocalData"); } // these two stores stay on the device
    void SaveDailyTaskData() const { MayWrite("SaveDailyTaskData"); }

    void ForgetSlots() { m_slotImages.clear(); } // the native layer has changed them, so all count as unwritten

    enum class When { Throttled, Immediately };
    static Task<> CommitToServer(When when); // at the end of the frame
    static void CommitData(ZQBaseSDKManager::Result complete = {});
    static void AddRemoteBackgroundUpload(); // commits after a minute, and then every 30 seconds

    // ---- choosing between the two saves (SaveChoice.cpp)

    // What the player is shown of a save. What its slots don't tell stays 0.
    struct AccountData
    {
        int worldNameId = 0;
        int worldId = 0, kitchenId = 0, levelId = 0;
        int globalLevel = 0, starNum = 0;
        int dimaond = 0, coin = 0;
        bool hasPaid = false; // isn't shown

        std::string ToString() const;
        bool IsWorthAsking() const; // else it is overwritten without a question
    };
    AccountData GetLocalData();
    AccountData GetRemoteData(); // if a slot is damaged, keeps a copy of all the cloud's slots in the save folder
    static bool HasCopyOfCloud();

    // The two occasions to compare the saves, of which only the first runs `compare`: the native layer reports a difference,
    // or a login finds one that the native layer can't see.
    struct Comparison
    {
        Action<> whenReported, afterLogin;
    };
    static Comparison CompareOnce(Action<> compare);

    // From here until one of the next two has succeeded the cloud is left alone, also in later runs of the game. False when
    // those couldn't know, because the disk is full.
    static bool OpenChoice();
    static bool IsChoiceOpen();
    enum class Outcome { Done, NoAnswer, Damaged, DiskFull }; // unless Done, the local save is as it was
    Task<Outcome> OnUseLocal();
    Task<Outcome> OnUseRemote();

    // Replaces the whole save by the native layer's local slots, in one step. Damaged when the main or the map store's slot
    // is unusable. Another store whose slot is damaged keeps its local content.
    Outcome ReadAllDataFromStorage();

    // ---- erasing

    static Task<> ClearAllData(); // after it, nothing is written to a slot or committed in this run
    static void ClearAllDataFile();
    bool IsErased() const { return m_isErased; }

    // asleep
    void SaveSGameLevelStatsDaily() const {}
    bool GetUserData(); // the main store alone

private:
    bool MayWrite(std::string_view caller) const;
    void Save(std::string_view slot, std::string_view caller);
    void WriteSlot(const SaveStore& store);
    void WriteAllSlots();
    Task<Outcome> SetStorage(ZQBaseSDKManager::Storage keep);
    static bool IsDiskFull(); // or read-only: why the native layer has failed, which doesn't say so
    Task<Outcome> Conclude(Outcome outcome);
    void OnSetStorageComplete(bool success, const std::string& message);

    bool m_RemoteStorageInited = false;
    bool m_isErased = false;
    bool m_savesSoon = false;
    double CommiteToServerTimer = 0;           // when the last commit was accepted, in seconds since the launch
    std::map<std::string, Bytes> m_slotImages; // of the stores, as they were when their slots were last written
};
