/*
 * Prepares the stock, the rules and the latest level for tests about items and runs, and gives
 * them short ways to the running level. The constructor does its part before a test opens a level,
 * so a test can still overwrite stock or rules first. Data, Guest and Hud read the current level
 * and need one that has been loaded.
 */
#pragma once

#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "config/KeyTable.h"
#include "level/GuestsTest.h"
#include "level/view/root/ZQ_FightMono.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserData.h"

// A minute for coins in the test kitchen, which is the player's latest. All items are unlocked, with five of each in stock.
class ItemsTest : public GuestsTest
{
protected:
    using Item = Enum_CD0_GConfig_data;

    ItemsTest()
    {
        LoadKeyTable();
        Replace(PlayerHooks::latestLevel, [] { return LevelPlace{9, 1, 1}; });
        // Relies on the enum holding two blocks of four consecutive values, which start at
        // UltraCooker and Cake.
        for (int id = 0; id < 4; id++)
            for (const Item first : {Item::UltraCooker, Item::Cake})
                SetStock(static_cast<Item>(static_cast<int>(first) + id), 5);
        WriteRules("");
    }

    // The text is appended to a list of JSON fields, so it has to be empty or begin with a comma,
    // as in ,"lc":7.
    void WriteRules(const std::string& more)
    {
        constexpr int Coins = 100101;
        WriteLevel(R"("m":100002,"m1":60,"t1":999)" + more, Coins, R"("h3":0)");
    }

    static int Stock(Item item) { return GUserData::Instance().GetItemCount(item); }
    static void SetStock(Item item, int count)
    {
        GUserData::Instance().SetConfigValueIntP2(GUserData::Key::S_PropCount, item, count);
    }
    ZQ_FightDataManager& Data() const { return *level.FightData(); }
    ZQ_Customer& Guest(std::size_t index) const { return *Data().CustomerListInFight().at(index); }
    static Node& Hud(const std::string& path) { return *ZQ_FightMono::Current()->GetNode().Find("fight_ui/" + path); }
};
