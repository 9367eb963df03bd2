/*
 * Covers what becomes of saved data around a launch: whether a save is wiped as a new player's,
 * what an old version's save earns, and whether a name still being typed survives quitting. The
 * helpers prepare wins, lost or damaged map files and old saves, and the tests launch the game
 * again on the same phone folder. A marker key, the diamond count or the stored name then shows
 * the outcome.
 */
#include "boot/NewPlayerWipe.h"
#include "boot/OldVersionBonus.h"
#include "boot/StartTest.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/input/EventSystem.h"
#include "engine/ui/InputField.h"
#include "map/root/SMain.h"
#include "platform/NativeHooks.h"
#include "player/profile/AvatarDataManager.h"
#include "player/stores/ZQGameUserData.h"

namespace
{
class SaveAtLaunchTest : public StartTest
{
protected:
    static int Diamonds() { return GUserData::Instance().GetConfigValueIntP1(GUserData::Key::S_Diamond); }
    static std::string MapFile() { return ZQGameUserData::gamePersistentDataPath() + "/umapdata.ndb"; }
    static std::string OldFile() { return ZQGameUserData::gameOldVersionPersistentDataPath() + "/ud.ndb"; }

    static void WinSecondLevel() { GUserMapData::Instance().SetLevelStarNum(1, 1, 2, 1); }
    // Calls just the subscriber named NewPlayerWipe, so the map counts as shown without one being
    // built.
    static void EnterMap() { (*SMain::onMapEntered.Find("NewPlayerWipe"))(); }
    static void LoseMap()
    {
        // The stores are closed before their file is taken away, so that the next launch has to go
        // by what is on the disk.
        PlayerStore::CloseAll();
        Files::Remove(MapFile());
    }
    static void DamageMap(void (*damage)(std::string& bytes))
    {
        // The win comes first for two reasons: the file must exist to be read below, and it must
        // belong to a player whose save is worth keeping.
        WinSecondLevel();
        PlayerStore::CloseAll();
        std::string bytes = *Files::Read(MapFile());
        damage(bytes);
        Files::Write(MapFile(), bytes);
    }
    // Without a kitchen the key is left out, which is a case of its own. The database closes at
    // the end of this function; while it is open, Claim can't do its work.
    static void WriteOldSave(std::optional<int> kitchen, int level, bool hasPaid)
    {
        ZQKVDataBase save(OldFile());
        if (kitchen) save.WriteInt("k.119010", *kitchen);
        save.WriteInt("k.119011", level);
        save.WriteBool("StatisticsPrefix_1_all_all_iap_pay", hasPaid);
    }
};
} // namespace

TEST_F(SaveAtLaunchTest, OnlyASaveThatIsSurelyANewPlayersIsWiped)
{
    const struct
    {
        const char* what;
        void (*happens)();
        // Tells whether the marker must survive. Doubt counts in the player's favour: a map that
        // is cut, overwritten, emptied, zeroed or impossible to open keeps the save, and so does
        // one that vanished after a launch or after it was shown. Of these cases, only a win in
        // the first level and a mere look at the map leave a save that may go.
        bool isKept;
    } cases[] = {
        {"won the first level", [] { GUserMapData::Instance().SetLevelStarNum(1, 1, 1, 3); }, false},
        {"won the second level", WinSecondLevel, true},
        {"lost only its stars", [] { GUserMapData::Instance().SetLatestLevel({1, 2, 1, 1}); }, true},
        {"bought something", [] { (*NativeHooks::onPurchaseSucceed.Find("NewPlayerWipe"))("{}"); }, true},
        {"redeemed a code", [] { (*NativeHooks::onUseCDKEYSucceed.Find("NewPlayerWipe"))("{}"); }, true},
        {"got the old save's bonus", [] { WriteOldSave(10002, 0, false), OldVersionBonus::Claim(); }, true},
        {"map cut in its header", [] { DamageMap([](std::string& bytes) { bytes.resize(100); }); }, true},
        {"map cut in a block", [] { DamageMap([](std::string& bytes) { bytes.resize(1100); }); }, true},
        {"map overwritten", [] { DamageMap([](std::string& bytes) { std::fill(&bytes[1024], &bytes.back(), 'x'); }); },
         true},
        {"map emptied", [] { DamageMap([](std::string& bytes) { bytes.clear(); }); }, true},
        {"map zeroed", [] { DamageMap([](std::string& bytes) { std::ranges::fill(bytes, 0); }); }, true},
        {"map lost after a launch", [] { WinSecondLevel(), NewPlayerWipe::Run(), LoseMap(); }, true},
        {"map lost after it was shown", [] { WinSecondLevel(), EnterMap(), LoseMap(); }, true},
        {"only saw the map", [] { EnterMap(); }, false},
        {"map can't be opened", [] { LoseMap(), Files::MakeFolder(MapFile()); }, true},
    };
    for (const auto& one : cases)
    {
        NewPhone();
        Launch();
        // The marker sits in the user data, not in the map's file, so damaging the map can't
        // remove it; only a wipe does.
        GUserData::Instance().GetDataBase().WriteBool("mark", true);
        one.happens();
        // A save that was spared because of its damage must also be spared once the damage is
        // gone.
        for (int launch = 0; launch < 2; launch++) // the first one repairs the damage
        {
            Launch();
            NewPlayerWipe::Run();
        }
        EXPECT_EQ(GUserData::Instance().GetDataBase().HasKey("mark"), one.isKept) << one.what;
    }
}

TEST_F(SaveAtLaunchTest, AnOldSaveEarnsItsBonusOnceAndIsDeleted)
{
    // Kitchen 10002 earns 50 diamonds by itself, and 10001 does so with level 2000021 but not with
    // 2000020. A payment raises 50 to 250 and also removes the interstitials, but earns nothing
    // alone. A level without a stored kitchen is worth nothing, either.
    const struct
    {
        std::optional<int> kitchen;
        int level;
        bool hasPaid;
        int diamonds;
    } cases[] = {{10001, 2000020, true, 0},
                 {std::nullopt, 2000021, true, 0},
                 {10002, 0, false, 50},
                 {10001, 2000021, false, 50},
                 {10002, 0, true, 250}};
    for (const auto& one : cases)
    {
        SCOPED_TRACE(&one - cases);
        NewPhone();
        Launch();
        const int before = Diamonds();
        // The second round finds the same old save again and must add nothing: the last case ends
        // at 250 more than before, not 500.
        for (int launch = 0; launch < 2; launch++) // as if the first deletion had failed
        {
            WriteOldSave(one.kitchen, one.level, one.hasPaid);
            OldVersionBonus::Claim();
            EXPECT_FALSE(Files::Exists(ZQGameUserData::gameOldVersionPersistentDataPath()));
        }
        EXPECT_EQ(Diamonds(), before + one.diamonds);
        EXPECT_EQ(GUserData::Instance().IsInterstitialRemoved(), one.diamonds == 250);
    }
}

TEST_F(SaveAtLaunchTest, AnOldSaveThatCannotBeOpenedWaitsForTheNextLaunch)
{
    Launch();
    WriteOldSave(10002, 0, false);
    {
        // An open database keeps the file locked, so Claim reports false and must leave the old
        // save alone. The lock ends with this block, and the second Claim succeeds.
        const ZQKVDataBase lock(OldFile());
        EXPECT_FALSE(OldVersionBonus::Claim());
    }
    EXPECT_TRUE(OldVersionBonus::Claim());
}

TEST_F(SaveAtLaunchTest, ANameThatIsBeingTypedAsTheGameQuitsIsSaved)
{
    Boot();
    // The wipe spares a save with this win, so the name can't get lost that way.
    WinSecondLevel();
    InputField& field = Node::New("name").Add<InputField>();
    field.onEndEdit = [](const std::string& name) { AvatarDataManager::Instance().SetUserName(name); };
    EventSystem::Select(&field.GetNode());
    field.SetText("Mia");
    // The field is still selected and its onEndEdit hasn't run. Quitting has to end the edit while
    // the name can still be saved.
    game->Quit();
    Launch();
    EXPECT_EQ(AvatarDataManager::Instance().GetUserName(), "Mia");
}
