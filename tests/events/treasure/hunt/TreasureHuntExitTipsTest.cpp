/*
 * Plays a Gold run round by round and, after each win, shows the exit dialog to check that its
 * loot list has one entry per round won and is no larger than its parent. The fixture loads the
 * hunt's tables, and WinRound must advance the run before each dialog is built.
 */
#include "events/treasure/hunt/rewards/TreasureHuntExitTips.h"

#include "level/popups/start/LevelPopupTest.h"

namespace
{
using Hunt = TreasureHuntManager;
constexpr auto Gold = Hunt::Card::Gold; // the longest hunt

class TreasureHuntExitTipsTest : public LevelPopupTest
{
protected:
    TreasureHuntExitTipsTest()
    {
        for (const char* table : {"TreasureHuntTypeConfig", "TreasureHuntRewardConfig"})
            AddressableAssetManager::Instance().LoadAssetConfig(AddressableAssetManager::AddressOf(table));
    }

    static void WinRound()
    {
        // A joker in box 1 is paid for, and box 2 then settles the same round.
        for (int box = 1; box <= 2; box++)
        {
            const auto opened = TheHunt().OpenBox(Hunt::Magician, Gold, box);
            if (!opened || opened->reward) return;
            SetMoney(0, 1000);
            TheHunt().PayForJoker(Hunt::Magician, Gold);
        }
    }
};

TEST_F(TreasureHuntExitTipsTest, AllLootIsInView)
{
    Hunt::AddTicket(Gold, 1);
    ASSERT_TRUE(TheHunt().StartTreasureHunt(Hunt::Magician, Gold));
    // Stops before the last round, so the run is still unfinished at each check.
    for (int round = 1; round < TheHunt().GetTotalRound(Gold); round++)
    {
        WinRound();
        const auto dialog = Shown(ZQUIDialogManager::ShowDialog<TreasureHuntExitTips>(
            {Hunt::Magician, Gold, TreasureHuntExitTips::Occasion::CashOut,
             std::make_shared<TreasureHuntExitTips::Choice>()}));
        const Node& list = *dialog->Find("Bg/content/ScrollView/Viewport/Content");
        EXPECT_EQ(std::ssize(list.Children()), round);
        EXPECT_LE(list.Size().x, list.Parent()->Size().x) << round;
        EXPECT_LE(list.Size().y, list.Parent()->Size().y) << round;
        dialog->OnClose();
        Run(0.5);
    }
}
} // namespace
