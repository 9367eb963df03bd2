/*
 * Drives the pieces a player touches on the season's map, namely the decoration slot with its
 * price tag, the hen and the planting bed, as small scenes parsed from inline markup. Touching
 * them changes the shared records of decorations, stars, eggs and harvest, and the tests compare
 * these records with the nodes and animations on show. Time moves where a test calls Run or Wait,
 * so the lengths in the markup decide what must be seen at each step.
 */
#include "engine/scene/Template.h"
#include "events/season/decoration/DecorationManager.h"
#include "events/season/map/PlacementContainer.h"
#include "events/season/map/SceneHenItem.h"
#include "events/season/slots/FixNode.h"
#include "events/season/slots/KitchenDecorationItem.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/SeasonHarvest.h"
#include "events/season/state/SeasonHen.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
class SeasonSlotsTest : public ScheduleFixture
{
protected:
    using Transition = KitchenDecorationItem::Transition;

    SeasonSlotsTest()
    {
        // The three tasks share one place: 1200 is what stands there at first, 1201 and 1202 are
        // decorations for 5 stars each. No prefab is written for 1202, so its look is missing.
        Load("DecorationConfig", R"(
            {"id":1200,"decorateTypeID":12,"decorateType":"gate","activityName":"Fair","costStar":1},
            {"id":1201,"decorateTypeID":12,"decorateType":"gate","activityName":"Fair","costStar":5},
            {"id":1202,"decorateTypeID":12,"decorateType":"gate","activityName":"Fair","costStar":5})");
        TheSeason().SetCurrentSeasonActivityName("Fair");
        // The mask takes 2 seconds and the look 1, which shows which of them a transition waits
        // for.
        WriteLook(1200, R"(<node name="mask" add="KitchenCleanMaskItem"><node name="ani">
            <animation name="animation" when="animation" length="2"/></node></node>)");
        WriteLook(1201, "");
    }

    void WriteLook(int id, const std::string& mask)
    {
        // The path is made of the season, the decorateType and the task's id, and has to agree
        // with the rows loaded in the constructor.
        Write("Assets/Duviriz/Act_Season/map/Prefab/Fair/decoration/gate/" + std::to_string(id) + ".prefab",
              R"(<node name="look"><node name="ani"><animation name="animation" when="animation" length="1"/>
                 <animation name="done" when="complete"/></node>)" +
                  mask + "</node>");
    }
    static KitchenDecorationItem& Show(const std::string& name = "gate")
    {
        // The tag belongs to the slot and not to a look, so it has to outlive each change of
        // decoration.
        Node& slot = Template::Parse("slot.prefab", R"(<node name="slot" add="KitchenDecorationItem">
            <node name="fix_node" add="FixNode KitchenTouchedProp" TouchArea.size="1,1"><node name="bg_green"/><node name="bg_brown"/>
            <text name="number"/></node></node>)")
                         ->Instantiate();
        // The name ties the slot to a decorateType: "gate" has tasks, "moat" has none.
        slot.SetName(name);
        return *slot.Get<KitchenDecorationItem>();
    }
    // "1200 dirty", "1201 done", with "+mask" while that is shown
    static std::string LookOf(const KitchenDecorationItem& slot)
    {
        std::string look;
        for (const Node* child : slot.GetNode().Children())
        {
            // All other children count as looks. An empty slot gives an empty string, and an old
            // look left beside the new one would show up in the text.
            if (child->Name() == "fix_node") continue;
            const bool isDone = child->Find("ani")->Get<Animator>()->GetBool("complete");
            const Node* mask = child->Child("mask");
            look += child->Name() + (isDone ? " done" : " dirty") + (mask && mask->IsActive() ? " +mask" : "");
        }
        return look;
    }
};

TEST_F(SeasonSlotsTest, ASlotShowsItsRecordAndIsReadyWhateverIsMissing)
{
    const struct
    {
        const char* name;
        DecoData record;
        const char* look;
    } cases[] = {{"gate", {}, "1200(Clone) dirty"},
                 {"gate", {.cleaned = true}, "1200(Clone) done"},
                 {"gate", {.decorationID = 1201, .cleaned = true}, "1201(Clone) done"},
                 {"gate", {.decorationID = 1202, .cleaned = true}, ""},
                 {"moat", {}, ""}};
    for (const auto& [name, record, look] : cases)
    {
        DecorationManager::Instance().ClearDecorationData();
        // Only what differs from the default is stored, so the first case is a player without a
        // record, who sees 1200.
        if (record.cleaned) DecorationManager::Instance().CleanDecoration("Fair", 12);
        if (record.decorationID) DecorationManager::Instance().UpdateDecorationRecord("Fair", 12, record.decorationID);
        KitchenDecorationItem& slot = Show(name);
        EXPECT_TRUE(slot.Init("Fair").IsOver());
        EXPECT_EQ(LookOf(slot), look);
        EXPECT_NE(slot.GetNode().Child("fix_node"), nullptr);
    }
    EXPECT_EQ(Faults().size(), 2u) << "the missing look, and the place without a task";
}

TEST_F(SeasonSlotsTest, ATransitionIsRecordedFirstAndEndsWithTheSlowerOfItsTwoAnimations)
{
    KitchenDecorationItem& slot = Show();
    slot.Init("Fair");
    const auto record = [] { return DecorationManager::Instance().GetDecorationRecord("Fair", 12); };

    // The record changes within the call, before any time has passed. After 1.5 seconds the look
    // is through with its 1 second but the mask is not with its 2; after 2.5 both have ended, and
    // the task with them.
    const Task<> cleaning = slot.Clean();
    EXPECT_TRUE(record().cleaned);
    Run(1.5);
    EXPECT_EQ(LookOf(slot), "1200(Clone) done +mask");
    EXPECT_FALSE(cleaning.IsOver());
    Run(1);
    EXPECT_EQ(LookOf(slot), "1200(Clone) done");
    EXPECT_TRUE(cleaning.IsOver());

    // This look has no mask, so its own second is the whole wait and 1.2 seconds are enough.
    const Task<> furnishing = slot.ChangeDecoration(1201, Transition::Animated);
    EXPECT_EQ(record().decorationID, 1201);
    EXPECT_EQ(LookOf(slot), "1201(Clone) dirty");
    Run(1.2);
    EXPECT_EQ(LookOf(slot), "1201(Clone) done");
    EXPECT_TRUE(furnishing.IsOver());

    // Without its picture the slot stays empty, but whoever waits for it goes on.
    EXPECT_TRUE(slot.ChangeDecoration(1202, Transition::Animated).IsOver());
    EXPECT_EQ(LookOf(slot), "");
}

TEST_F(SeasonSlotsTest, APriceTagFollowsTheStarsAndOnlyReportsWhatThePlayerCanPay)
{
    KitchenDecorationItem& slot = Show();
    std::string paid;
    // The ids are strung together, so a second report would read 12011201.
    slot.Init("Fair", [&](KitchenDecorationItem&, const DecorationConfig& task) { paid += std::to_string(task.id); });
    const DecorationConfig* task = DecorationManager::Instance().GetDecorationConfigById(1201);
    Node& tag = *slot.GetNode().Child("fix_node");
    const auto isGreen = [&tag] { return tag.Child("bg_green")->IsActive() && !tag.Child("bg_brown")->IsActive(); };

    slot.UpdateFixNode({});
    EXPECT_FALSE(tag.IsActive());
    // The tag is given its task once and follows the stars by itself from then on. With 4 of 5
    // stars it is brown and ignores a tap, and the fifth star turns it green.
    slot.UpdateFixNode({task});
    TheSeason().IncreaseCurrentUserStar(4);
    EXPECT_FALSE(isGreen());
    tag.Get<FixNode>()->OnItemTouched();
    EXPECT_EQ(paid, "");
    TheSeason().IncreaseCurrentUserStar(1);
    EXPECT_TRUE(isGreen());
    tag.Get<FixNode>()->OnItemTouched();
    EXPECT_EQ(paid, "1201");
    EXPECT_FALSE(tag.IsActive());
}

TEST_F(SeasonSlotsTest, TheHenPaysEachEggOnceAndEnjoysBeingPetted)
{
    Node& hen = Template::Parse("hen.prefab", R"(<node name="hen" add="SceneHenItem">
        <node name="skeleton" add="Figure"><animation name="idle_1" loop="true" length="1"/><animation name="idle_2" loop="true" length="1"/>
        <animation name="idle_3" length="0.5"/><animation name="idle_4" length="0.5"/></node>
        <node name="eggs"><sprite name="egg"/></node></node>)")
                    ->Instantiate();
    const auto animation = [&hen] { return hen.Child("skeleton")->Get<Figure>()->Current(); };
    // The comma runs the touch first and then returns the animation it has led to.
    const auto tap = [&] { return hen.Get<SceneHenItem>()->OnHenItemTouched(), animation(); };
    Run(0);
    EXPECT_EQ(animation(), "idle_1");
    EXPECT_EQ(tap() + tap() + tap(), "idle_3idle_3idle_4");
    // The two short animations take 0.5 seconds each, so after 1.6 the hen is idle again and the
    // next tap starts over with idle_3.
    Run(1.6);
    EXPECT_EQ(animation(), "idle_1");
    EXPECT_EQ(tap(), "idle_3");
    EXPECT_EQ(TheHen().GetHenCollectCount(), 0);

    // The mark changes the state alone; OnReady makes the hen show it with idle_2 and the eggs.
    TheHen().MarkHenEggReady();
    hen.Get<SceneHenItem>()->OnReady();
    EXPECT_EQ(animation(), "idle_2");
    EXPECT_TRUE(hen.Child("eggs")->IsActive());
    // No time passes between the two taps, and still only one egg may be counted.
    tap();
    tap();
    EXPECT_EQ(TheHen().GetHenCollectCount(), 1);
    Run(1);
    EXPECT_FALSE(hen.Child("eggs")->IsActive());
    EXPECT_EQ(animation(), "idle_1");
}

TEST_F(SeasonSlotsTest, TheBedGrowsWithTheHourAndIsHarvestedOnlyByTheNetworksTime)
{
    // The hour starts before the bed exists, so its first look is a bare bed with the countdown.
    TheHarvest().InitPlacementBaseTimestamp();
    Node& bed = Template::Parse("bed.prefab", R"(<node name="bed" add="PlacementContainer"><node name="guideNode"/>
        <node name="collect"/><node name="time"><text name="txt"/></node>
        <node name="crop" add="PlacementItem"><node name="level_1"/><node name="level_2"/><node name="level_3"/>
        <animation name="grow_1"/><animation name="grow_2"/><animation name="grow_3"/><animation name="grow_4"/></node></node>)")
                    ->Instantiate();
    const auto look = [&bed] {
        std::string shown;
        for (const char* node : {"crop/level_1", "crop/level_2", "crop/level_3", "time", "collect"})
            if (bed.Find(node)->IsActive()) shown += std::string(node) + " ";
        return shown;
    };
    Run(0);
    EXPECT_EQ(look(), "time ");
    auto& container = *bed.Get<PlacementContainer>();
    // The waits add up to 10, 35 and 65 minutes, which lie in the first half hour, in the second
    // and past the full hour.
    const std::tuple<int, const char*> minutes[] = {
        {10, "crop/level_1 time "}, {25, "crop/level_2 time "}, {30, "crop/level_3 collect "}};
    for (const auto& [passed, expected] : minutes)
    {
        Wait(passed * 60);
        // The test stands in for the caller here: it passes on the seconds left, and calls OnReady
        // only when a harvest is waiting.
        container.OnTick(TheHarvest().GetSecondsUntilNextPlacement());
        if (TheHarvest().HasPendingPlacement()) container.OnReady();
        EXPECT_EQ(look(), expected);
    }
    // Without network time both the countdown and the sign to collect disappear, while the crop
    // stays as it has grown.
    hasNetworkTime = false;
    container.OnTick(1);
    EXPECT_EQ(look(), "crop/level_3 ");
}
} // namespace
