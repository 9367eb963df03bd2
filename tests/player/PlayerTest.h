/*
 * Gives each test a new player on an empty folder, with small config tables in place of the game's
 * own and with hooks that write down what the stores report. The constructor sets this up in a
 * fixed order: folder, tables, caches, then hooks. Tests change the player through `user` or
 * another store, and check either `reported` or Content(), which reads the file itself. Hooks that
 * a test needs to answer differently are replaced again in its body.
 */
#pragma once

#include "AssetsTest.h"
#include "config/AddressableAssetManager.h"
#include "config/CD0_GConfig_Helper.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/Folders.h"
#include "engine/base/Format.h"
#include "engine/system/Files.h"
#include "engine/system/Settings.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/CurrencyEvents.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserData.h"
#include "player/stores/ZQGameUserData.h"

// A player with 30 diamonds, 5 energy and 3 ultra cookers. What the stores report through PlayerHooks is collected in
// `reported`.
class PlayerTest : public AssetsTest
{
protected:
    using Key = GUserData::Key;
    using Item = GUserData::Item;

    PlayerTest()
    {
        // All tests use the same folder, so an earlier player's files must go before a store opens
        // one.
        Files::Remove(Folder);
        Folders::SetPlayer(Folder);
        Settings::Delete("language"); // an earlier test's
        // Rows are found by k. 119003 and 119004 hold the starting diamonds and energy, 119102 the
        // starting items. In the 119101 rows, p4 is what one piece of the item p1 is worth in
        // diamonds and p5 its worth in coins: two of 109901 become 400 coins.
        WriteTable("CD0_GConfig", R"({"id":1,"k":119003,"p1":"30"}, {"id":2,"k":119004,"p1":"5"},
            {"id":3,"k":119102,"p1":"109101","p2":"3"}, {"id":4,"k":119104,"p1":"109121","p2":"2","p3":"9"},
            {"id":13,"k":119104,"p1":"109101","p2":"1","p3":"13"}, {"id":14,"k":119104,"p1":"109102","p2":"2","p3":"13"},
            {"id":15,"k":119104,"p1":"109103","p2":"2","p3":"6"}, {"id":16,"k":119104,"p1":"109104","p2":"2","p3":"23"},
            {"id":17,"k":119104,"p1":"109122","p2":"2","p3":"19"}, {"id":18,"k":119104,"p1":"109123","p2":"2","p3":"4"},
            {"id":19,"k":119104,"p1":"109124","p2":"3","p3":"8"},
            {"id":5,"k":119101,"p1":"109160","p4":"0"}, {"id":6,"k":119101,"p1":"109161","p4":"10"},
            {"id":7,"k":119101,"p1":"109162","p4":"20"}, {"id":8,"k":119101,"p1":"109901","p4":"0","p5":"200"},
            {"id":9,"k":119101,"p1":"109902","p4":"5"}, {"id":10,"k":119101,"p1":"109903","p4":"10"},
            {"id":11,"k":119101,"p1":"109904","p4":"30"}, {"id":12,"k":119101,"p1":"109905","p4":"50"})");
        // The one avatar that the tests' config knows; 7777 in the claim tests is unknown on
        // purpose.
        WriteTable("AvatarConfig", R"({"id":8011,"Type":1001,"UnlockType":20005})");
        AddressableAssetManager::Instance().LoadConfigs();
        // The helper answers from its own cache, so it has to be filled again after the tables
        // were loaded.
        CD0_GConfig_Helper::Instance().CacheGConfig(AddressableAssetManager::Instance().GetAssets<CD0_GConfig>());
        // Called just to have the instance exist before a test changes a currency.
        CurrencyEvents::Instance();

        Replace(PlayerHooks::countForTask, [this](Enum_DailyTaskConfig_TaskType task, int count) {
            reported.push_back(NameOf(task) + " " + std::to_string(count));
        });
        Replace(PlayerHooks::itemUsed, [this](int item, int before, int after) {
            reported.push_back(Format("{0} used: {1} to {2}", item, before, after));
        });
        Replace(PlayerHooks::diamondsSpent,
                [this](int before, int after) { reported.push_back(Format("diamonds: {0} to {1}", before, after)); });
        // Left without an action here; a test that cares about the cloud sets its own.
        ClearForTest(PlayerHooks::saveForCloud);
        Replace(PlayerHooks::skipChancesChanged, [this] { reported.push_back("skip chances"); });
        Replace(PlayerHooks::reportEnergy, [this](const std::string& what) { reported.push_back(what); });
    }

    // The file's content on disk, "k.119003=50 k.119004=4", without the keys that every first opening writes.
    static std::string Content(const char* file = "ud.ndb")
    {
        // Brings pending writes to disk and releases the file before a second database object
        // reads it. The stores open again at their next use.
        PlayerStore::CloseAll();
        std::string content;
        for (const auto& [key, value] : ZQKVDataBase(Folder + "/__pElmarDataV2__/" + file).ReadAllData())
            if (key != "KEY_THEW_OLD_VERSION_CHECKED" && key != "SecondsAheadOfUtc")
                content += (content.empty() ? "" : " ") + key + "=" + ToText(value);
        // Entries come in the order of ReadAllData(), separated by one blank; a file without other
        // keys gives "".
        return content;
    }
    // The logged warnings and errors, without the database's own.
    Story Faults() const
    {
        // Works on a copy, so `logged` keeps the database's lines, which are recognised by the
        // word 数据库 (database).
        Story faults = logged;
        std::erase_if(faults, [](const std::string& line) { return line.find("数据库") != std::string::npos; });
        return faults;
    }
    static int OwnedDiamonds() { return GUserData::Instance().GetConfigValueIntP1(Key::S_Diamond); }
    // The game's own rows, or those that the test has written.
    static void LoadTables(std::initializer_list<const char*> names)
    {
        AddressableAssetManager& tables = AddressableAssetManager::Instance();
        // Loads just the named tables, after the constructor has already loaded the configs; a
        // test that writes rows has to do so before this call.
        for (const char* name : names) tables.LoadAssetConfig(AddressableAssetManager::AddressOf(name));
    }
    // Moves the wall clock without running a frame, so what depends on a frame's update doesn't
    // happen yet.
    static void Wait(double seconds) { Clock::SetWallClock(Clock::WallClock() + seconds); }

    static inline const std::string Folder = testing::TempDir() + "player";
    // Bound before the constructor's body runs, that is, before the folder is emptied and the
    // tables are loaded.
    GUserData& user = GUserData::Instance();
    Story reported;
};
