/*
 * Plays the mixer's guessing game: bottles are placed into slots, a round is judged against a
 * hidden order, and a level that is solved is claimed. The rounds, the hidden order and the level
 * are kept in the player's database, so the tests write them there directly to reach a certain
 * state. Bottles are both the score and the price of a move, so the number at the end of State
 * shows what each step has cost.
 */
#include "events/collection/drink_mixer/DrinkMixerManager.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
using Row = DrinkMixerConfig;

class DrinkMixerTest : public ScheduleFixture
{
protected:
    DrinkMixerTest()
    {
        Load("PopupDataConfig", R"({"id":1400059,"resourceName":"DrinkMixer"})");
        // A colour that is unknown or empty is read as red, which rows 2 and 15 rely on. Row 16
        // has no colours: it holds the final prize, which is paid together with level 15.
        Load("DrinkMixerConfig", R"(
            {"level":1,"phase":1,"colors":"红,黄,蓝","diamond_string":"1"},
            {"level":2,"phase":1,"colors":"紫,黄,x","diamond_string":"2"},
            {"level":15,"phase":1,"colors":"红,,蓝","diamond_string":"15"},
            {"level":16,"phase":1,"diamond_string":"100","props":"109101_2"})");
    }

    // Begins the level, with this order to be found.
    static void Hide(const char* target)
    {
        // Called for its effect: beginning a level draws its own hidden order, so the chosen one
        // has to be written after this.
        TheMixer().GetUserRoundRecord();
        user().WriteString(DrinkMixerManager::KEY_DM_COLOR_TARGET, target);
    }
    static void Place(std::initializer_list<Row::BottleColor> colors)
    {
        for (const Row::BottleColor color : colors) EXPECT_TRUE(TheMixer().PlaceBottle(color)) << color;
    }
    // The rounds, and the bottles that are left.
    static std::string State()
    {
        // In a slot, the last digits are the colour and the hundreds its state: 3 is placed, 2 is
        // wrong, 1 is right, and a plain 0 is empty. So 301 is a red bottle that hasn't been
        // judged, and 106 a blue one in its right place.
        std::string text;
        for (const std::string& round : TheMixer().GetUserRoundRecord()) text += round + " ";
        return text + std::to_string(TheMixer().GetCurrentUserScore());
    }
    static ZQKVDataBase& user() { return GUserData::Instance().GetDataBase(); }
};

TEST_F(DrinkMixerTest, RightBottlesStayWrongOnesBreakAndAllRightPaysOnce)
{
    EXPECT_EQ(State(), "0,0,0 0");
    EXPECT_TRUE(std::ranges::is_permutation(TheMixer().GetCurrentColorTarget(), Story{"101", "103", "106"}));
    Hide("103,101,106");
    EXPECT_FALSE(TheMixer().PlaceBottle(Row::RED)) << "without a bottle";

    TheMixer().IncreaseUserScore(6);
    Place({Row::RED, Row::YELLOW});
    EXPECT_EQ(State(), "301,303,0 4");
    EXPECT_FALSE(TheMixer().PlaceBottle(Row::RED)) << "it is in a slot already";
    // Taking a bottle back returns it to the player, so 4 become 5.
    EXPECT_TRUE(TheMixer().TakeBottleBack(Row::RED));
    EXPECT_FALSE(TheMixer().TakeBottleBack(Row::RED));
    EXPECT_EQ(State(), "0,303,0 5");
    // A bottle goes into the first empty slot: red into the first again, blue into the third.
    Place({Row::RED, Row::BLUE});
    EXPECT_FALSE(TheMixer().ClaimLevel());
    EXPECT_FALSE(TheMixer().JudgeRound());
    // Only blue matches 103,101,106. The judged round is kept as a record, and a new one begins
    // with blue already in place.
    EXPECT_EQ(State(), "201,203,106 0,0,106 3");
    EXPECT_FALSE(TheMixer().TakeBottleBack(Row::BLUE)) << "it has been judged";

    Place({Row::YELLOW, Row::RED});
    EXPECT_TRUE(TheMixer().JudgeRound());
    // A round that is all right keeps its placed marks and isn't followed by another; it waits
    // like this for ClaimLevel.
    EXPECT_EQ(State(), "201,203,106 303,301,106 1");
    const auto win = TheMixer().ClaimLevel();
    ASSERT_TRUE(win);
    EXPECT_EQ(win->reward.Reward().diamond, 1);
    EXPECT_FALSE(TheMixer().ClaimLevel());
    EXPECT_EQ(OwnedDiamonds(), 31);
    // The next level begins with empty slots, but the bottle that was left is carried over.
    EXPECT_EQ(State(), "0,0,0 1");
    EXPECT_TRUE(TheMixer().RewardConfigs()[0].isAwardAvailable());
    EXPECT_FALSE(TheMixer().RewardConfigs()[1].isAwardAvailable());
}

TEST_F(DrinkMixerTest, TheLastLevelPaysEverythingAndEndsTheEventInOneStep)
{
    user().WriteInt(DrinkMixerManager::KEY_DM_LEVEL, DrinkMixerManager::LastLevel);
    TheMixer().SetShowGuidePopup(false);
    TheMixer().SetMainPopupDisplayed(true);
    Hide("101,101,106");
    // A full round that matches can be claimed as it was saved, without JudgeRound, so a win isn't
    // lost if the game ends before the claim.
    TheMixer().SaveUserRoundRecord("301,301,306");
    TheMixer().IncreaseUserScore(7);

    const auto win = TheMixer().ClaimLevel();
    ASSERT_TRUE(win && win->finalReward);
    // The result still tells the seven bottles, although the claim has already set the stored
    // score to 0.
    EXPECT_EQ(win->bottlesLeft, 7);
    EXPECT_EQ(OwnedDiamonds(), 30 + 15 + 100);
    EXPECT_EQ(GUserData::Instance().GetIthewTimeSeconds(), 900);
    EXPECT_TRUE(TheMixer().IsActivityFinished());
    EXPECT_FALSE(TheMixer().IsActAvailable());
    EXPECT_EQ(Format("{0} {1}", TheMixer().GetCurrentUserLevel(), TheMixer().GetCurrentUserScore()), "1 0");
    EXPECT_FALSE(TheMixer().IsMainPopupDisplayed());
    EXPECT_FALSE(TheMixer().NeedShowGuidePopup()) << "the rules are explained once";
}

TEST_F(DrinkMixerTest, AWinAfterALossBringsASingleBottle)
{
    // The type of the argument picks the overload: a bool tells whether the level was hard, while
    // an int is added as it is.
    TheMixer().IncreaseUserScore(/*isDifficultLevel=*/false);
    TheMixer().IncreaseUserScore(/*isDifficultLevel=*/true);
    EXPECT_EQ(TheMixer().GetCurrentUserScore(), 3 + 5);
    TheMixer().SetFailedFlag(true);
    TheMixer().IncreaseUserScore(/*isDifficultLevel=*/true);
    EXPECT_EQ(TheMixer().GetCurrentUserScore(), 8 + 1);
    // The win has used up the mark of the loss, so a hard level is worth 5 again.
    EXPECT_EQ(TheMixer().GetCurrentLevelScore(/*isDifficultLevel=*/true), 5);
    TheMixer().IncreaseUserScore(-99);
    // A loss greater than the score stops at zero.
    EXPECT_EQ(TheMixer().GetCurrentUserScore(), 0);
}

TEST_F(DrinkMixerTest, RoundsThatDontFitTheirLevelBeginAnew)
{
    const auto colors = [](int row) { return TheMixer().RewardConfigs()[row].BottleColors(); };
    EXPECT_EQ(colors(1), (std::vector{Row::PURPLE, Row::YELLOW, Row::RED}));
    EXPECT_EQ(colors(2), (std::vector{Row::RED, Row::RED, Row::BLUE}));

    Hide("103,101,106");
    // No round, one with too few slots and one with too many, for a level with three colours.
    for (const char* damaged : {"", "0,0", "0,0,0,0"})
    {
        TheMixer().SaveUserRoundRecord(damaged);
        EXPECT_EQ(State(), "0,0,0 0");
    }
    // Without its hidden order a round can't be judged, so the level begins anew and draws
    // another.
    user().Delete(DrinkMixerManager::KEY_DM_COLOR_TARGET);
    EXPECT_EQ(State(), "0,0,0 0");
    EXPECT_EQ(TheMixer().GetCurrentColorTarget().size(), 3);
}
} // namespace
