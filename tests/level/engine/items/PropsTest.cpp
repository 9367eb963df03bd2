/*
 * Taps the four prop buttons beside a running level and checks their effect on guests, their
 * cooldown and their price in stock. Most checks need seated guests with open requests, so
 * OpenWithGuests seats two and lets a second pass before any tap.
 */
#include "config/Enum_CD0_GConfig_data.h"
#include "level/engine/items/ItemsTest.h"

namespace
{
class PropsTest : public ItemsTest
{
protected:
    void OpenWithGuests()
    {
        WriteSeated({"1,30,1004,1008", "2,10,1006,1008"});
        Open();
        Run(1);
    }
    static ZQ_FightRightItemGroup& Bar() { return *ZQ_FightMono::Current()->PropsBar(); }
};

TEST_F(PropsTest, EachHasItsEffectAndItsCooldown)
{
    struct Case
    {
        const char* slot;
        int tapsThatCount; // of two, 0.4 s apart
        // Zero means that the patience is not checked, because that guest is leaving.
        int firstPatience, secondPatience;
        const char* guests;
    };
    for (const Case& is : {Case{"props1", 1, 27, 42, "waits 1004 1008, waits 1006 1008"},
                           {"props2", 1, 48, 48, "waits 1004 1008, waits 1006 1008"},
                           {"props3", 2, 27, 0, "waits 1004 1008, goes"},
                           {"props4", 1, 0, 0, "goes, goes"}})
    {
        SCOPED_TRACE(is.slot);
        OpenWithGuests();
        auto& button = *Hud(std::string("props_line/ani/") + is.slot + "/props").Get<ZQ_FightRightItem>();
        // The second tap comes 0.4 s after the first and counts only for props3, which leaves 5 -
        // 2 = 3 in stock. The longer wait lets the effects finish. Each slot holds a different
        // item, so every round begins with five.
        for (const double wait : {0.4, 1.4})
        {
            button.OnBtn_props_icon();
            Run(wait);
        }
        EXPECT_EQ(Stock(button.Item()), 5 - is.tapsThatCount);
        EXPECT_TRUE(Guests().starts_with(is.guests)) << Guests();
        if (is.firstPatience > 0) EXPECT_NEAR(Guest(0).Patience(), is.firstPatience, 1);
        if (is.secondPatience > 0) EXPECT_NEAR(Guest(1).Patience(), is.secondPatience, 1);
    }
}

TEST_F(PropsTest, CostNothingDuringTheIntroOrWithoutARequest)
{
    WriteSeated({"1,30,1004"});
    // Build leaves the level in its intro, where the first tap must be ignored. Serving 30 then
    // satisfies the only guest, so no request is left for the four buttons. The stock check for
    // Item1 covers the tap in the intro as well.
    Build();
    Bar().Item1().OnBtn_props_icon();
    Run(6);
    Do("30");
    for (ZQ_FightRightItem* button : {&Bar().Item1(), &Bar().Item2(), &Bar().Item3(), &Bar().Item4()})
    {
        button->OnBtn_props_icon();
        EXPECT_EQ(Stock(button->Item()), 5);
    }
}

TEST_F(PropsTest, AnEmptyButtonOffersToBuyUnlessItIsFree)
{
    Action<> bought;
    Replace(LevelHooks::showPropShop, [&](Item, Action<> callback) { bought = callback; });
    SetStock(Item::Candy, 0);
    OpenWithGuests();
    EXPECT_TRUE(Hud("props_line/ani/props1/props/plus_icon").IsActive());

    Bar().Item1().SetFreeUse(true);
    Bar().Item1().OnBtn_props_icon();
    Run(1);
    EXPECT_GT(Guest(1).Patience(), 40);
    EXPECT_FALSE(bought);

    Bar().Item1().SetFreeUse(false);
    Bar().Item1().OnBtn_props_icon();
    // The purchase fills the stock before it reports back, so the button can replace its plus with
    // the new count.
    SetStock(Item::Candy, 3);
    bought();
    EXPECT_FALSE(Hud("props_line/ani/props1/props/plus_icon").IsActive());
    EXPECT_TRUE(Hud("props_line/ani/props1/props/num_text").IsActive());
}
} // namespace
