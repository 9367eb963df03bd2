/*
 * Sets up a new player, the game's key and map tables and the root for dialogs, and offers steps
 * to open dialogs and operate them. A test first moves the player with Reach, then passes the task
 * of a dialog to Shown, and uses the result with Tap, Shows and TextOf. Time moves only inside
 * these steps, through Run.
 */
#pragma once

#include "AssetsTest.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "config/KeyTable.h"
#include "engine/base/Folders.h"
#include "engine/ui/Text.h"
#include "map/MapTables.h"
#include "player/CurrencyEvents.h"
#include "player/stores/GUserData.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/dialogs/ZQUIDialogManager.h"

// Dialogs over the game's own tables, for a player who has come to a level of the first world.
class LevelPopupTest : public AssetsTest
{
protected:
    using Item = GUserData::Item;

    LevelPopupTest()
    {
        Folders::SetPlayer(testing::TempDir() + "popups"); // a new player
        // Removes what an earlier test saved, before the tables below are loaded.
        Files::Remove(testing::TempDir() + "popups");
        ZQKitchenSoundsManager::Instance().InitSoundsManager();
        Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
        CurrencyEvents::Instance();
        LoadKeyTable();
        LoadMapTables();
    }

    void Reach(int kitchen, int level)
    {
        // The jump is a task that needs frames to proceed, so frames are run until it is over.
        const auto jump =
            MapDataManager::Instance().JumpToLevle(LevelPlace{1, kitchen, level}, {.updateCurrentWorldInfo = true});
        while (!jump.IsOver()) Run(0);
    }

    template <class Dialog>
    std::shared_ptr<Dialog> Shown(Task<std::shared_ptr<Dialog>> showing)
    {
        Run(0.7);
        // The result is fetched without waiting, so the dialog must be done opening within the 0.7
        // seconds. It is null when the dialog refused to open.
        return showing.await_resume();
    }

    void Tap(const ZQUIDialog& dialog, const std::string& path)
    {
        while (dialog.Find(path)->Get<ZQUIButton>()->IsLocked()) Run(0.1);
        dialog.Find(path)->Get<ZQUIButton>()->SimTouched();
        Run(0.7);
    }
    static bool Shows(const ZQUIDialog& dialog, const std::string& path) { return dialog.Find(path)->IsActive(); }
    static std::string TextOf(const ZQUIDialog& dialog, const std::string& path)
    {
        return dialog.Find(path)->Get<Text>()->GetText();
    }

    static GUserData& Player() { return GUserData::Instance(); }
    static int Diamonds() { return Player().GetConfigValueIntP1(GUserData::Key::S_Diamond); }
    static int Coins() { return Player().GetConfigValueIntP2(GUserData::Key::S_Coin, 1); }
    // Sets both totals instead of adding to them; the coins are those of world 1.
    static void SetMoney(int coins, int diamonds)
    {
        Player().SetConfigValueIntP2(GUserData::Key::S_Coin, 1, coins);
        Player().SetConfigValueIntP1(GUserData::Key::S_Diamond, diamonds);
    }
};
