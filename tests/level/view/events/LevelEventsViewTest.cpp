/*
 * Opens levels with the test's own prefabs, hook entries and table rows, drives them with scripted
 * taps and timed frames, and compares what the scene then shows. The event suite registers order
 * icons and top bar counters before it opens the level, then follows a finished order until its
 * sweet has landed on a counter. The memory game suite turns the order's slots into short strings
 * and collects each change while time passes.
 */
#include "level/view/LevelViewTest.h"
#include "level/view/events/ZQ_FightOrderActIconContainer.h"
#include "level/view/events/ZQ_FightTopActBar.h"
#include "ui/binding/ZQUIButton.h"

namespace
{
// Drains with the patience, and flies to its counter when the order is complete.
class SweetIcon final : public ZQ_FightOrderActIcon
{
public:
    // The test finds the icon again by asking the order for this type, while a type that no icon
    // has set gives null.
    void Init() override { m_ActionTyoe = ZQ_FightOrderActIconType::StarChefShow; }
    void OnUpdatePatience(float, float percent) override { GetNode().Get<Image>()->SetFill(percent); }
    void OnComplete(ZQ_FightOrder&) override
    {
        // The icon's own node is where the flight starts. The fight data has the sweet at once,
        // but the counter's text changes only when it lands.
        ZQ_FightMono::Current()->TargetBar()->TopActBar().AddCountFlyItem(ZQEnum_ActCollectType::Candy, 1, GetNode());
    }
};
REGISTER_COMPONENT(SweetIcon);

class LevelEventsViewTest : public LevelViewTest
{
protected:
    // Joins the texts in child order with a space after each, so 3 plates and no candy read "3 0
    // ".
    static std::string Counters()
    {
        std::string counts;
        for (const Node* counter : View().TargetBar()->TopActBar().GetNode().Children())
            counts += counter->Child("text")->Get<Text>()->GetText() + " ";
        return counts;
    }
};

TEST_F(LevelEventsViewTest, DishesAndIconsFillTheCounters)
{
    Open();
    EXPECT_FALSE(IsShown("fight_ui/topbar/ani/RightPanel"));

    using enum ZQ_FightActType;
    using enum LevelHooks::OrderIcon::Anchor;
    // Missing is never written. A counter or an icon that names it has to be left out without
    // disturbing the others.
    constexpr const char *Counter = "Assets/Duviriz/RidurovOzaze/UI/Prefab/act_counter.prefab",
                         *Icon = "Assets/Duviriz/sweet.prefab", *Missing = "Assets/Duviriz/gone.prefab";
    Write(Icon, R"(<image sprite="star" add="SweetIcon"/>)");
    // Three activities run, but the counter of StarChefShow is the missing one, so Counters()
    // lists two numbers: plates, then candy.
    Replace(LevelHooks::prepareRun, [](ZQ_FightLevelParams& params) {
        params.m_ActDataList = {{StarChefShow, ZQEnum_ActCollectType::StarChefBadge},
                                {CookingCompetition, ZQEnum_ActCollectType::Plate},
                                {CandyFactory, ZQEnum_ActCollectType::Candy}};
    });
    Replace(LevelHooks::collections, LevelHooks::Collection{.actType = CandyFactory, .counter = Counter});
    LevelHooks::collections.Add("Plates", {.actType = CookingCompetition, .counter = Counter});
    LevelHooks::collections.Add("Missing", {.actType = StarChefShow, .counter = Missing});
    Replace(LevelHooks::orderIcons, LevelHooks::OrderIcon{Icon, P2, [](const ZQ_Customer&) { return true; }});
    LevelHooks::orderIcons.Add("Missing", {Missing, P1, [](const ZQ_Customer&) { return true; }});
    // This entry turns down the guest at position 2. The single icon under ActIconP2 below shows
    // that the condition was asked.
    LevelHooks::orderIcons.Add("Others",
                               {Icon, P1, [](const ZQ_Customer& guest) { return guest.OrderPositionID() != 2; }});

    Open();
    EXPECT_TRUE(IsShown("fight_ui/topbar/ani/RightPanel"));
    EXPECT_EQ(Order().ActIcon().GetNode().AllBelow<SweetIcon>().size(), 1);
    EXPECT_EQ(Order().ActIcon().GetAction(ZQ_FightOrderActIconType::CandyDreamFactory), nullptr);
    const Node& icon = Order().ActIcon().GetAction(ZQ_FightOrderActIconType::StarChefShow)->GetNode();
    EXPECT_EQ(icon.Parent()->Name(), "ActIconP2");
    EXPECT_FLOAT_EQ(icon.Get<Image>()->Fill(), Customer().Patience() / Customer().PatienceMax());

    Do("+1.2, 30.1, 30.2, 70, +0.25");
    EXPECT_EQ(Counters(), "3 0 ") << "the sweet is still flying";
    EXPECT_EQ(level.FightData()->GetActDataCount(CandyFactory), 1);
    Run(0.5);
    EXPECT_EQ(Counters(), "3 1 ");
    // Taking 5 from 3 plates stops at 0 instead of showing -2.
    View().TargetBar()->TopActBar().AddCount(ZQEnum_ActCollectType::Plate, -5);
    EXPECT_EQ(Counters(), "0 1 ");
}

// The seated customer is the detective.
class MemoryGameTest : public LevelViewTest
{
protected:
    MemoryGameTest()
    {
        // The row is in place before the special customers load, and both come before a test opens
        // its level.
        Write("Assets/Duviriz/RidurovOzaze/CD/CF0_7.json", R"({"data":[{"id":1,"t":1,"s1":"903"}]})");
        ZQ_FightSpecialCustomer().LoadSpecialCustomerPrefab();
    }

    // For each slot: its dish shows (D), is hidden (?), or was served (-).
    std::string Slots() const
    {
        std::string slots;
        // Hidden nodes are searched too, or a slot could drop out of the string. Whether it was
        // served is asked first, because a served slot counts as '-' whatever its container shows.
        for (const auto* slot : Order().GetNode().AllBelow<ZQ_FightOrderContainer>(Node::Which::All))
            slots += !slot->CanShowQuestion() ? '-' : slot->Container->IsActive() ? 'D' : '?';
        return slots;
    }
    // Each different look, in the order of their appearance.
    std::string Watch(double seconds)
    {
        std::string looks = Slots();
        // A look has one character per slot, so ends_with compares it with the whole last look,
        // and unchanged frames add nothing. The frame run last is not sampled here; the next Watch
        // begins with it.
        for (int frame = 0; frame < 60 * seconds; frame++, Run(0))
            if (!looks.ends_with(Slots())) looks += " " + Slots();
        return looks;
    }
    void TapBubble() const { Order().GetNode().Child("touchevent")->Get<ZQUIButton>()->SimTouched(); }
};

TEST_F(MemoryGameTest, RevealsUnservedDishesInTurnAndFreezesTheCombo)
{
    Open();
    EXPECT_EQ(Watch(1.8), "DDD ???");
    TapBubble(); // too early
    // One dish shows at a time with a fully hidden pause between, and after the third slot the
    // turn returns to the first.
    EXPECT_EQ(Watch(8.2), "??? D?? ??? ?D? ??? ??D ??? D??");
    TapBubble();
    // A tap in time shows all the dishes, hides them, and starts the turn again at the first slot.
    EXPECT_EQ(Watch(2.5), "DDD ??? D??");
    Do("70");
    // The served second slot is skipped, so the turn goes from the first straight to the third.
    EXPECT_EQ(Watch(4), "D-? ?-? ?-D ?-? D-?");

    Do("30.1, 30.2, +0.6");
    EXPECT_FALSE(View().TargetBar()->ComboFreeze());
    Run(0.9); // the bubble has gone meanwhile
    EXPECT_TRUE(View().TargetBar()->ComboFreeze());
    EXPECT_EQ(logged, Story{});
}
} // namespace
