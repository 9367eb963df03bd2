/*
 * Drives the game's cloud save through sign-in, upload, comparison and restore, while the phone's
 * services answer as each case tells them to. The fixture signs in first. Play then sets a level,
 * diamonds and a pan in three separate stores, and Progress reads them back as one string, so a
 * save mixed from two sources matches neither expected text. PlayElsewhere fills the cloud by way
 * of this phone's own stores, which is why the tests call it before Play. Many cases end in
 * Restart and LogIn, to judge what reached the disk and whether the storage still asks for a
 * comparison.
 */
#include "account/cloud/ZQZip.h"
#include "account/login/ZQAccount.h"
#include "boot/NewPlayerWipe.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/Format.h"
#include "engine/system/OpenFile.h"
#include "map/progress/GUserMapData.h"
#include "platform/PhoneTest.h"
#include "player/stores/GUserData.h"
#include "player/stores/GUserFightData.h"
#include "player/stores/GUserLocalData.h"
#include "player/stores/SGameLevelStats.h"
#include "player/stores/ZQGameUserData.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "services/InAppBillingManager.h"

#include <filesystem>
#include <set>

namespace
{
using Cloud = libmediation::Accounts::Cloud;
using Outcome = ZQRemoteStorage::Outcome;
using Phone::Answers;

// A player who is signed in.
class CloudSaveTest : public PhoneTest
{
protected:
    // The account signs in before the storage starts, with game time in between for the answers to
    // arrive. Taking the calls at the end leaves each test with just those that it causes itself.
    CloudSaveTest()
    {
        Run(0.1);
        ZQAccount::Instance().LoginFacebook({});
        Run(0.5);
        LogIn();
        TakeCalls(); // the cloud is still empty
    }
    static ZQRemoteStorage& Storage() { return ZQRemoteStorage::Instance(); }
    static ZQKVDataBase& Main() { return GUserData::Instance().GetDataBase(); }
    static ZQKVDataBase& Upgrades() { return GUserFightData::Instance().GetDataBase(); }

    // Each request for a comparison is recorded as "compare". Tests call this again after Restart
    // and read TakeCalls to see whether the phone took the cloud's save for its own.
    void LogIn()
    {
        Storage().Init({}, Record<>("compare"));
        Run(0.5);
    }
    // The values are set and not added, so a later call may lower them, as Play(3, 10) does after
    // PlayElsewhere(30, 70).
    static void Play(int level, int diamonds)
    {
        GUserMapData::Instance().SetLatestGlobalLevel({level, 1});
        GUserData::Instance().SetConfigValueIntP1(GUserData::Key::S_Diamond, diamonds);
        Upgrades().WriteInt("pan", level);
    }
    static void TravelTo(int hoursAheadOfUtc)
    {
        // The clock takes seconds, so 9 hours become 32400. It is moved first, so that the stores
        // follow the new zone and not the old one.
        Clock::SetSecondsAheadOfUtc(hoursAheadOfUtc * 3600);
        GUserData::Instance().FollowTimeZone();
    }
    // Leaves such a save in the cloud, as another phone would.
    void PlayElsewhere(int level, int diamonds)
    {
        // This overwrites the local progress too. A test that needs other values on this phone
        // must call Play afterwards.
        Play(level, diamonds);
        ZQRemoteStorage::CommitData();
        Cloud cloud = Cloud::Load();
        // Slot b2 changes with each commit. One more character makes it differ from what this
        // phone last committed, so the save counts as another phone's.
        cloud.slots["b2"] += "0";
        cloud.Save();
    }
    static std::string Progress()
    {
        return Format("level {0}, {1} diamonds, pan {2}", GUserMapData::Instance().GetLatestGlobalLevel().level,
                      GUserData::Instance().GetConfigValueIntP1(GUserData::Key::S_Diamond), Upgrades().ReadInt("pan"));
    }
    // Runs the game in steps of a tenth of a second until the task is over, then takes the result
    // by hand, since no coroutine awaits it here. A task that doesn't end would keep the test in
    // this loop, so even a silent service has to lead to an outcome.
    template <class T>
    T Await(Task<T> task)
    {
        while (!task.IsOver()) Run(0.1);
        return task.await_resume();
    }
    // Unpacks a slot to the raw bytes of its store, so that a test can search them for a key's
    // name. The slot must be readable, as value() fails on an empty result.
    static std::string CloudImage(const char* slot)
    {
        const auto image = ZQRemoteStorage::GetZipBytes(Cloud::Load().slots[slot]).value();
        return {image.begin(), image.end()};
    }
};
} // namespace

// Compares the store names written in the source with the files that appear when the members of
// saveStores are opened. A store that is used in the code but not listed there fails the test, for
// it would be left out of the cloud save.
TEST_F(CloudSaveTest, EveryStoreOfTheGameIsListed)
{
    std::set<std::string> inSource;
    for (const auto& file : std::filesystem::recursive_directory_iterator(Folders::Game("/source")))
    {
        const std::string code = file.is_regular_file() ? Files::Read(file.path()).value() : "";
        for (std::size_t end = 0; (end = code.find(".ndb\"", end + 1)) != std::string::npos;)
        {
            // The name begins after the nearest quote or slash. In "/ud.ndb" with its quotes, end
            // is 4 and start is 2, so 4 + 4 - 2 = 6 characters are taken: ud.ndb.
            const std::size_t start = code.find_last_of("\"/", end) + 1;
            // Both are equal where the suffix stands alone between its quotes, which names no
            // store.
            if (start < end) inSource.insert(code.substr(start, end + 4 - start));
        }
    }
    // The old files go first, so the folder then holds just what opening the listed stores
    // creates.
    ZQRemoteStorage::ClearAllDataFile();
    for (const SaveStore& store : saveStores.Members()) store.open();
    PlayerStore::CloseAll();
    Lines listed = Files::List(ZQGameUserData::gamePersistentDataPath());
    // The journal shares the folder with the stores but is none of them.
    std::erase(listed, "journal");
    EXPECT_EQ(std::set(listed.begin(), listed.end()), inSource) << "add the new store to saveStores";
}

// Each key of the table must be gone from the uploaded image and still be in the live store, so
// the filter has to work on a copy. The key "stays" shows that the rest of the store does get
// uploaded.
TEST_F(CloudSaveTest, TheUploadIsFilteredAndTheLiveStoresAreNot)
{
    const std::pair<const char*, const char*> stripped[] = {{"a0", "KEY_DINING_LEVEL"},
                                                            {"a0", "CDKEY_USE_RECORD_PREFIX_1"},
                                                            {"a0", "GrantedOrder_heap"},
                                                            {"a0", "k.119121"},
                                                            {"c0", "2101.11003.1"},
                                                            {"c0", "9020"},
                                                            {"c0", "WinStreakAwardObtainPrefix_3"}};
    const auto live = [](const char* slot) -> auto& {
        // Slots that begin with another letter than a are looked up in the level stats. A row for
        // a third store needs a branch of its own here.
        return *slot == 'a' ? Main() : SGameLevelStats::Instance().GetDataBase();
    };
    for (const auto& [slot, key] : stripped) live(slot).WriteInt(key, 1), live(slot).WriteInt("stays", 1);
    ZQRemoteStorage::CommitData();
    for (const auto& [slot, key] : stripped)
    {
        EXPECT_TRUE(live(slot).HasKey(key));
        EXPECT_EQ(CloudImage(slot).find(key), std::string::npos) << key;
        EXPECT_NE(CloudImage(slot).find("stays"), std::string::npos);
    }
    EXPECT_FALSE(Main().HasKey("FDD_ActTime"));
}

// First checks that a save packs just the stores that have changed since the last one, then that
// throttled commits are held back while immediate ones go through.
TEST_F(CloudSaveTest, OnlyChangedStoresAreWrittenAndCommitsAreThrottled)
{
    using When = ZQRemoteStorage::When;
    ZQRemoteStorage::SaveAllData();
    // A marker in place of the packed store. It survives the next save only if that save skips a1,
    // whose store hasn't changed.
    Bridge().SetData("a1", "untouched");
    Main().WriteInt("new", 1);
    const std::string before = Bridge().GetData("a0");
    ZQRemoteStorage::SaveAllData();
    EXPECT_NE(Bridge().GetData("a0"), before);
    EXPECT_EQ(Bridge().GetData("a1"), "untouched");

    // The seconds count from the request before. The throttled one comes about 5 seconds after the
    // last commit and is refused. The next comes 6 seconds later, about 11 after that commit, and
    // passes.
    const std::tuple<double, When, bool> requests[] = {{1, When::Immediately, true},
                                                       {1, When::Immediately, true},
                                                       {5, When::Throttled, false},
                                                       {6, When::Throttled, true}};
    for (const auto& [secondsLater, when, isCommitted] : requests)
    {
        const std::string stamp = Cloud::Load().slots["b2"];
        Run(secondsLater);
        ZQRemoteStorage::CommitToServer(when);
        Run(0.1);
        EXPECT_EQ(Cloud::Load().slots["b2"] != stamp, isCommitted) << secondsLater;
    }
}

TEST_F(CloudSaveTest, AStoreThatCantBePackedLeavesItsSlotAsItWas)
{
    Play(3, 10);
    ZQRemoteStorage::SaveAllData();
    const std::string main = Bridge().GetData("a0"), upgrades = Bridge().GetData("a1");
    // The string alone has the size of the largest image allowed, so together with its key and the
    // pan the store is too large to pack.
    Upgrades().WriteString("huge", std::string(ZQZip::LargestImage, 'x'));
    Play(4, 20);
    ZQRemoteStorage::SaveAllData();
    // The failure concerns one slot only: a1 keeps the text of the earlier save, while a0 moves on
    // to the new diamonds.
    EXPECT_EQ(Bridge().GetData("a1"), upgrades);
    EXPECT_NE(Bridge().GetData("a0"), main);
    EXPECT_EQ(TakeErrors().size(), 1);
}

TEST_F(CloudSaveTest, ThePhonesOwnSwitchesForSoundAndMusicOutliveARestore)
{
    // The sound's switch is written to the main store before the upload, so it travels with the
    // save. The music is switched through the manager after the upload, as this phone's own
    // choice, and the restore must not undo it.
    Main().WriteBool("sound_enable", false);
    PlayElsewhere(30, 70);
    Play(3, 10);
    ZQKitchenSoundsManager::Instance().SetMusicEnable(false);
    EXPECT_EQ(Await(Storage().OnUseRemote()), Outcome::Done);
    EXPECT_FALSE(ZQKitchenSoundsManager::Instance().MusicEnable());
    EXPECT_FALSE(ZQKitchenSoundsManager::Instance().SoundEnable()) << "this phone has none of its own";
}

TEST_F(CloudSaveTest, ThePlayerIsAskedOnlyWhenTheCloudIsAhead)
{
    // One diamond more in the cloud is enough for a question, even where the cloud's level is
    // lower, as with 40 and 5 against 12 and 6. A cloud save at level 10 with 900 diamonds is
    // passed over, while one at level 11 without diamonds is asked about. Equal saves raise no
    // question.
    const struct
    {
        int localLevel, localDiamonds, cloudLevel, cloudDiamonds;
        bool asks;
    } cases[] = {{11, 30, 11, 31, true},
                 {2, 0, 10, 900, false},
                 {40, 5, 12, 6, true},
                 {11, 30, 11, 30, false},
                 {1, 99, 11, 0, true}};
    for (const auto& one : cases)
    {
        PlayElsewhere(one.cloudLevel, one.cloudDiamonds);
        Play(one.localLevel, one.localDiamonds);
        const auto conflict = Await(ZQAccount::CheckStorageSync());
        ASSERT_EQ(conflict.has_value(), one.asks) << Progress();
        // Without a question the local save goes up at once, so the cloud has the local level.
        // With one, the cloud stays as it was until the player chooses.
        EXPECT_EQ(Storage().GetRemoteData().globalLevel, one.asks ? one.cloudLevel : one.localLevel);
        // Settles the choice, so that the next case doesn't start with an open one.
        if (conflict) Await(Storage().OnUseLocal());
    }
}

TEST_F(CloudSaveTest, AFewLevelsAreWorthAskingIfSomethingWasBought)
{
    // The purchase is set only while the cloud's save is made and cleared afterwards, so just that
    // save tells of it. Level 2 would otherwise be too low for a question.
    GUserData::Instance().UpdateLastPurchaseTime(DateTime(2026, 2, 3));
    PlayElsewhere(2, 900);
    GUserData::Instance().UpdateLastPurchaseTime(DateTime());
    Play(1, 30);
    EXPECT_TRUE(Await(ZQAccount::CheckStorageSync()));
}

// Takes a restore through each way the service may answer. It must end with the whole cloud save
// or with the whole local one, and in both cases the cloud must still hold level 30 at the next
// launch.
TEST_F(CloudSaveTest, WhateverTheAnswerOneSaveStaysWholeAndTheCloudsIsNotOverwritten)
{
    const std::pair<Answers, Outcome> cases[] = {{Answers::Ok, Outcome::Done},
                                                 {Answers::Twice, Outcome::Done},
                                                 {Answers::Fail, Outcome::NoAnswer},
                                                 {Answers::Late, Outcome::NoAnswer},
                                                 {Answers::Silent, Outcome::NoAnswer}};
    for (const auto& [answers, outcome] : cases)
    {
        SCOPED_TRACE(NameOf(answers));
        // The cloud's save is made eight hours further ahead than the local one, so the restore
        // also has to cope with a change of time zone.
        TravelTo(9);
        PlayElsewhere(30, 70);
        TravelTo(1);
        Play(3, 10);
        // This entry and the endless energy below are added after the upload, so they belong to
        // the old save alone. A finished restore must drop them, a failed one must keep them.
        GUserLocalData::Instance().GetDataBase().WriteInt("of the old save", 1);
        TheEnergy().AddIthewTime(3600, /*fromPurchase=*/true);
        Run(1);
        ASSERT_TRUE(Await(ZQAccount::CheckStorageSync()));
        Phone::SetAnswers(Phone::Service::Save, answers);
        EXPECT_EQ(Await(Storage().OnUseRemote()), outcome);
        // Leaves time for a late or second answer to arrive. The commit that follows must not
        // replace the cloud's save while the choice is still open.
        Run(20);
        ZQRemoteStorage::CommitData();

        // From here on the checks see what was kept on disk, not what the running game still had
        // in memory.
        Restart();
        Run(0.1);
        LogIn();
        const bool isDone = outcome == Outcome::Done;
        EXPECT_EQ(Progress(), isDone ? "level 30, 70 diamonds, pan 30" : "level 3, 10 diamonds, pan 3");
        EXPECT_EQ(GUserLocalData::Instance().GetDataBase().HasKey("of the old save"), !isDone);
        EXPECT_EQ(TheEnergy().IsIthewInInfinite(), !isDone) << "it is of the old save";
        // After a finished restore the phone knows the cloud's save as its own. After a failed one
        // the question has to come up again.
        EXPECT_EQ(TakeCalls(), isDone ? Lines{} : Lines{"compare"});
        EXPECT_EQ(Storage().GetRemoteData().globalLevel, 30);
        Await(Storage().OnUseLocal());
    }
}

// Runs both answers with five amounts of free space, so that writing may stop at different points.
// Whatever happens, each side must hold one whole save, and the largest amount must be enough for
// success.
TEST_F(CloudSaveTest, AFullDiskCostsNoSave)
{
    using Use = Task<Outcome> (ZQRemoteStorage::*)();
    for (const Use use : {&ZQRemoteStorage::OnUseLocal, &ZQRemoteStorage::OnUseRemote})
        for (const std::int64_t room : {0, 400, 3'000, 20'000, 1'000'000})
        {
            const bool keepsLocal = use == &ZQRemoteStorage::OnUseLocal;
            SCOPED_TRACE(Format("{0}, {1} bytes", keepsLocal ? "local" : "remote", room));
            PlayElsewhere(30, 70);
            Play(3, 10);
            Run(1);
            ASSERT_TRUE(Await(ZQAccount::CheckStorageSync()));
            // The limit starts after the preparation, which needs its space, and lasts through the
            // commit and the restart, so these meet the full disk too.
            OpenFile::roomLeft = room;
            const Outcome outcome = Await((Storage().*use)());
            ZQRemoteStorage::CommitData();
            Restart();
            OpenFile::roomLeft = OpenFile::Unlimited;

            Run(0.1);
            TakeCalls();
            LogIn();
            const bool isDone = outcome == Outcome::Done;
            EXPECT_TRUE(isDone || outcome == Outcome::DiskFull);
            EXPECT_TRUE(isDone || room < 1'000'000);
            // The local progress changes only if taking the cloud's save succeeded. Likewise the
            // cloud falls from 30 to 3 only if keeping the local save succeeded.
            EXPECT_EQ(Progress(),
                      isDone && !keepsLocal ? "level 30, 70 diamonds, pan 30" : "level 3, 10 diamonds, pan 3");
            EXPECT_EQ(Storage().GetRemoteData().globalLevel, isDone && keepsLocal ? 3 : 30);
            EXPECT_EQ(TakeCalls(), isDone ? Lines{} : Lines{"compare"});
            Await(Storage().OnUseLocal());
            TakeErrors(); // of what couldn't be written
        }
}

// On a full disk the player goes on without a choice, though the native layer may know the cloud's save already.
TEST_F(CloudSaveTest, AnOpenChoiceOutlastsASignOutAndAFailedSignIn)
{
    PlayElsewhere(30, 70);
    Play(30, 10);
    ASSERT_TRUE(Await(ZQAccount::CheckStorageSync()));
    // Puts the native layer in the state described above: it has settled on the cloud's save,
    // while the game's own choice is still open.
    Bridge().SetStorage(ZQBaseSDKManager::Storage::Remote, {});
    Bridge().LogoutFacebook({});
    Run(1);
    for (const Answers answers : {Answers::Fail, Answers::Ok})
    {
        Phone::SetAnswers(Phone::Service::Login, answers);
        ZQAccount::Instance().LoginFacebook({.storageUpdate = Record<>("compare")});
        Run(2);
    }
    // The choice was opened before the sign-out, and still the comparison is asked for once over
    // the two attempts.
    EXPECT_EQ(TakeCalls(), Lines{"compare"});
}

// Somebody else may have played meanwhile.
TEST_F(CloudSaveTest, WhatIsSpentWhileSignedOutIsComparedAtTheNextSignIn)
{
    Play(30, 70);
    ZQAccount::Instance().LogoutFacebook({}); // uploads it
    Run(1);
    // Spends 60 diamonds while nobody is signed in, so the phone falls behind the save it uploaded
    // itself.
    Play(30, 10);
    ZQAccount::Instance().LoginFacebook({.storageUpdate = Record<>("compare")});
    Run(1);
    EXPECT_EQ(TakeCalls(), Lines{"compare"});
    // The 70 diamonds must still be there, as the lower local count may not go up before the
    // player has chosen.
    EXPECT_EQ(Storage().GetRemoteData().dimaond, 70);
}

// On a nearly full disk, each file of the phone's may be the one that lacks room.
TEST_F(CloudSaveTest, ACommitIsWholeAndRememberedWhicheverFileLacksRoom)
{
    for (const char* file : {"local/a0", "account.json"})
    {
        SCOPED_TRACE(file);
        Play(30, 70);
        ZQRemoteStorage::CommitData();
        // A folder under the name of the file's new version makes writing that one file fail,
        // while the others can still be written.
        const std::string inTheWay = Phone::File(file) + ".new";
        Files::MakeFolder(inTheWay);
        Play(31, 80);
        ZQRemoteStorage::CommitData();
        Files::Remove(inTheWay);
        const ZQRemoteStorage::AccountData cloud = Storage().GetRemoteData();
        // The commit has to reach the cloud in full although one file on the phone couldn't be
        // written.
        EXPECT_EQ(cloud.globalLevel, 31);
        EXPECT_EQ(cloud.dimaond, 80);

        Restart();
        Run(0.1);
        LogIn();
        EXPECT_EQ(TakeCalls(), Lines{}) << "this phone knows its own save";
        TakeErrors(); // of the file
    }
}

TEST_F(CloudSaveTest, ABadSlotNeverReplacesAStore)
{
    using Spoil = std::string (*)(const std::string&);
    // Three kinds of damage: half a text, which can't be unpacked, a sound slot that belongs to
    // another store, and bytes that unpack well but form no store.
    const Spoil cut = [](const std::string& text) { return text.substr(0, text.size() / 2); };
    const Spoil foreign = [](const std::string&) { return Cloud::Load().slots["c0"]; };
    const Spoil noStore = [](const std::string&) {
        return ZQRemoteStorage::GetZipString(std::vector<std::uint8_t>(1500, 1)).value();
    };
    const char* local = "level 3, 10 diamonds, pan 3";
    // A bad a0 or d0 stops the whole restore, so the local progress stays. A bad a1 is skipped:
    // level and diamonds come from the cloud, and the pan keeps its local 3.
    const std::tuple<const char*, Spoil, const char*> cases[] = {{"a0", cut, local},
                                                                 {"a0", foreign, local},
                                                                 {"d0", noStore, local},
                                                                 {"d0", foreign, local},
                                                                 {"a1", cut, "level 30, 70 diamonds, pan 3"},
                                                                 {"a1", noStore, "level 30, 70 diamonds, pan 3"}};
    for (const auto& [slot, spoil, progress] : cases)
    {
        SCOPED_TRACE(slot);
        PlayElsewhere(30, 70);
        Cloud cloud = Cloud::Load();
        cloud.slots[slot] = spoil(cloud.slots[slot]);
        cloud.Save();
        Play(3, 10);
        // This compares pointers, not texts. It works because the refused rows hold the very
        // pointer named local, so a new row must use that name and not spell the text out.
        EXPECT_EQ(Await(Storage().OnUseRemote()), progress == local ? Outcome::Damaged : Outcome::Done);
        EXPECT_EQ(Progress(), progress);
        EXPECT_EQ(TakeErrors().size(), 1);
        // A restore that skips a slot still needs a copy of the cloud's save, since the next
        // upload replaces the damaged original.
        EXPECT_TRUE(progress == local || ZQRemoteStorage::HasCopyOfCloud());
        Await(Storage().OnUseLocal());
    }
}

TEST_F(CloudSaveTest, ADamagedCloudSaveIsCopiedBeforeItIsOverwritten)
{
    PlayElsewhere(30, 70);
    Cloud cloud = Cloud::Load();
    cloud.slots["d0"].resize(40);
    cloud.Save();
    Play(3, 10);
    // The name of the copy ends in the whole seconds of the wall clock, so 1000.7 would give
    // cloud_1000. It is worked out beforehand to have something in its place.
    const std::string copy =
        Format("{0}/cloud_{1}", ZQGameUserData::gamePersistentDataPath(), std::int64_t(Clock::WallClock()));
    const std::string pictures = Folders::Player() + "-pictures";
    Files::MakeFolder(pictures);
    std::filesystem::create_symlink(pictures, copy); // as a save from elsewhere may hold it
    // A save that can't be read offers no choice, so the local one goes up, and the cloud ends at
    // level 3. The variable cloud still holds the damaged slots to compare the copy with.
    EXPECT_FALSE(Await(ZQAccount::CheckStorageSync()));
    NewPlayerWipe::Run(); // on a new phone the next launch would wipe the folder
    EXPECT_EQ(Files::Read(copy + "/a0"), cloud.slots["a0"]);
    // The copy must take the link's place and not be written through it into the linked folder.
    EXPECT_EQ(Files::List(pictures), std::vector<std::string>());
    EXPECT_EQ(Storage().GetRemoteData().globalLevel, 3);
}

TEST_F(CloudSaveTest, AStoreThatIsLostHereDoesNotOverwriteTheClouds)
{
    const struct
    {
        const char* file;
        bool signsInAgain;
    } cases[] = {{"/umapdata.ndb", false}, {"/ud.ndb", false}, {"/umapdata.ndb", true}};
    for (const auto& one : cases)
    {
        SCOPED_TRACE(one.file);
        Play(30, 70);
        ZQRemoteStorage::CommitData();
        Run(1);
        // The stores are closed first, so that the emptied file is what gets read when they open
        // again.
        PlayerStore::CloseAll();
        Files::Write(ZQGameUserData::gamePersistentDataPath() + one.file, "");
        // The loss has to be noticed both when the storage starts again and when the player signs
        // in anew.
        if (one.signsInAgain)
            ZQAccount::Instance().LoginFacebook({.storageUpdate = Record<>("compare")});
        else
            LogIn();
        Run(1);
        ZQRemoteStorage::CommitData();
        EXPECT_EQ(TakeCalls(), Lines{"compare"});
        EXPECT_TRUE(Await(ZQAccount::CheckStorageSync()));
        EXPECT_EQ(Await(Storage().OnUseRemote()), Outcome::Done);
        // Getting everything back also proves that the commit above didn't upload the emptied
        // store.
        EXPECT_EQ(Progress(), "level 30, 70 diamonds, pan 30");
        TakeErrors(); // of the damaged file
    }
}

TEST_F(CloudSaveTest, ARestoreThatStopsHalfWayLeavesTheOldSave)
{
    Play(3, 10);
    const std::string killed = Folders::Player() + "-killed";
    // The callback stands for the writing of the new save. It changes one store, copies the folder
    // as a kill at that moment would leave it, and then reports failure, which must bring the old
    // save back.
    EXPECT_FALSE(ZQGameUserData::ReplaceCurrentDataFile([&] {
        Upgrades().WriteInt("pan", 30);
        std::filesystem::copy(Folders::Player(), killed, std::filesystem::copy_options::recursive);
        return false;
    }));
    EXPECT_EQ(Progress(), "level 3, 10 diamonds, pan 3") << "a failed write";

    // The stores must be closed before the folder is switched, or they would go on with the files
    // of the old one.
    PlayerStore::CloseAll();
    Folders::SetPlayer(killed);
    ZQGameUserData::UndoUnfinishedReplace();
    EXPECT_EQ(Progress(), "level 3, 10 diamonds, pan 3") << "a kill between two writes";
}

TEST_F(CloudSaveTest, AForeignFileAmongTheSlotsIsNone)
{
    Files::Write(Phone::File("local/._a0"), "\xB0"); // some systems leave such files in a copied folder
    // The name isn't one of the slots, so it reads as empty although a file of that name exists.
    EXPECT_EQ(libmediation::Accounts().getData("._a0"), "");
    // A lone 0xB0 byte is not valid UTF-8, and saving has to cope with it. The extra parentheses
    // keep the macro from splitting the braces at a comma.
    EXPECT_TRUE((Cloud{.slots = {{"a0", "\xB0"}}}.Save())) << "nor does a damaged slot end the game";
}

TEST_F(CloudSaveTest, ACopyThatThePlayerMadeReplacesNothing)
{
    const std::string save = ZQGameUserData::gamePersistentDataPath();
    Play(3, 10);
    // The folder looks like a leftover of a replacement, but none was under way. The undo must
    // therefore keep level 30 and not bring back level 3.
    std::filesystem::copy(save, save + ".old", std::filesystem::copy_options::recursive);
    Play(30, 70);
    ZQGameUserData::UndoUnfinishedReplace(); // as at the next start
    EXPECT_EQ(Progress(), "level 30, 70 diamonds, pan 30");
}

TEST_F(CloudSaveTest, LinksInASaveFromElsewhereLeadNowhere)
{
    const std::string documents = Folders::Player() + "-documents", letter = documents + "/letter.txt";
    Files::MakeFolder(documents);
    Files::Write(letter, "Dear Ada");
    Play(3, 10);
    PlayerStore::CloseAll();
    // Names that the game itself writes to, reads or clears, each of them leading out of the
    // player's folder.
    const std::pair<const char*, std::string> links[] = {{"/phone/analytics.log", letter},
                                                         {"/phone/payments.log", letter},
                                                         {"/phone/local", documents},
                                                         {"/__pElmarDataV2__/journal", letter},
                                                         {"/wiped", documents}};
    for (const auto& [name, target] : links)
    {
        // A link can't be created over an existing name, so whatever is there has to go first.
        Files::Remove(Folders::Player(name));
        std::filesystem::create_symlink(target, Folders::Player(name));
    }
    ZQGameUserData::UndoUnfinishedReplace(); // as at the next start
    Restart();
    Play(4, 20);
    libmediation::PelmarSDK::Instance().sendEvent("cook");
    libmediation::InAppBillingManager::Instance().logProductInfo(1, "heap", "order 7");
    PlayerStore::CloseAll();
    libmediation::PelmarSDK::Instance().deleteAllData();
    // The stores keep their progress, so deleteAllData must neither touch them nor reach the
    // letter through a link.
    EXPECT_EQ(Progress(), "level 4, 20 diamonds, pan 4");
    EXPECT_TRUE(Files::Read(letter) == "Dear Ada");
}

TEST_F(CloudSaveTest, AFailedBindingDoesNotOverwriteABoundAccountsSave)
{
    PlayElsewhere(30, 70);
    Play(3, 10);
    Phone::SetAnswers(Phone::Service::Login, Answers::Fail);
    ZQAccount::Instance().LoginApple({.bindComplete = RecordResult("bound")});
    Run(2);
    // The binding reports its failure, and the local level 3 must not go up to the account, whose
    // save is at level 30.
    EXPECT_EQ(TakeCalls(), Lines{"bound no "});
    EXPECT_EQ(Storage().GetRemoteData().globalLevel, 30);
}
