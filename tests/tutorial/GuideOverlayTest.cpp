/*
 * Checks how a lesson laid over the game behaves from its start to its end: which taps finish it,
 * how dark the screen stays, and where the marks, the chef and the hint to tap stand. The tests
 * fill the guide's table with Rows, show one of the steps defined here through ZQ_Guide::ShowSync
 * or a screen's lesson through ZQ_GuideMap, let time pass with Run, and then read the overlay's
 * nodes or the Story the step has written. All lessons share one guide, so HideNow clears it
 * between cases.
 */
#include "GuideTest.h"
#include "engine/base/Format.h"
#include "engine/drawing/Screen.h"
#include "engine/ui/CanvasGroup.h"
#include "presentation/camera/ZQCamera2DFit.h"
#include "tutorial/screens/ZQ_GuideMap.h"

namespace
{
// Points at a button, and records what becomes of it.
class PointingStep : public ZQ_GuideCore
{
public:
    PointingStep() : ZQ_GuideCore(Guide::CustomerCount) {}
    // Takes the arguments given to ShowSync. The story belongs to the test and must outlive the
    // step, since both OnNext and m_Action1 write to it.
    void OnInit(Node* target, Story* story)
    {
        m_target = target;
        m_story = story;
        m_Action1 = [story] { story->push_back("the game goes on"); };
    }
    // Tells the guide whether there is something to point at; false means that the target is
    // missing.
    bool FindTargets() override
    {
        AddTarget(m_target);
        return m_target;
    }
    void OnNext() override { m_story->push_back("next"); }

private:
    // One test destroys the page, and this node with it, while the step is still shown.
    Ref<Node> m_target;
    Story* m_story = nullptr;
};

struct SpeakingStep final : ZQ_GuideCore
{
    SpeakingStep() : ZQ_GuideCore(Guide::Intro) {}
};

// Its target is still on its way.
struct LateStep final : PointingStep
{
    Task<> OnShow(ZQ_Guide& guide) override
    {
        // Until this wait is over the base class has not pointed at anything, which leaves a gap
        // for early taps.
        co_await Delay(500);
        co_await PointingStep::OnShow(guide);
    }
};
} // namespace

TEST_F(GuideTest, TheRowSaysWhichTapEndsAStep)
{
    // A step that is finished reports "next" and then runs its action; one that is merely closed
    // runs the action alone. Rule 22 shows both, depending on where the tap lands.
    const Story next{"next", "the game goes on"}, closed{"the game goes on"}, nothing;
    const struct
    {
        int rule;
        Story onTarget, elsewhere;
    } cases[] = {{0, next, nothing}, {11, next, nothing}, {12, next, next},
                 {21, next, next},   {22, next, closed},  {31, {}, {}}};
    for (const auto& [rule, onTarget, elsewhere] : cases)
        for (const bool tapsTarget : {true, false})
        {
            SCOPED_TRACE(testing::Message() << "rule " << rule << (tapsTarget ? ", on the target" : ", elsewhere"));
            Rows(R"({"gt":110,"ht":1,"b":2,"c":)" + std::to_string(rule) + "}");
            Story story;
            ASSERT_TRUE(ZQ_Guide::ShowSync<PointingStep>(button.Get(), &story));
            Run(1);
            tapsTarget ? TapTarget() : TapElsewhere();
            Run(1);
            EXPECT_EQ(story, tapsTarget ? onTarget : elsewhere);
            // The guide must still be up exactly when the tap had no effect.
            EXPECT_EQ(ZQ_Guide::Active(), story.empty());
            ZQ_Guide::HideNow();
        }
}

// Screens show their lessons one by one, each when the last one has ended.
TEST_F(GuideTest, TheScreenStaysDarkBetweenLessonsThatFollowAtOnce)
{
    Rows(R"({"gt":110,"ht":1,"b":2},{"gt":120,"ht":1,"b":2})");
    const auto next = [this] { ZQ_GuideMap::Show(page->Find("icon"), Enum_CD2_1_Guide_gt{120}); };
    ASSERT_TRUE(ZQ_GuideMap::Show(button, Enum_CD2_1_Guide_gt{110}, next));
    Run(1);
    const auto darkness = [] { return Part("Image_Mask").Get<ZQ_GuideMaskImage>()->GetColor().a; };
    const float dark = darkness();
    EXPECT_GT(dark, 0.5f);
    TapTarget();
    // Compares for equality after each short step, so even one brighter frame between the two
    // lessons fails.
    for (int frame = 0; frame < 60; frame++, Run(0)) ASSERT_EQ(darkness(), dark) << frame;
    // Shows that the second lesson did come; an ignored tap would have kept the screen just as
    // dark.
    EXPECT_EQ(ZQ_Guide::CurrentStep()->GuideType(), Enum_CD2_1_Guide_gt{120});
}

TEST_F(GuideTest, AStepThatIsClosedAtOnceMarksNothingInTheNextOne)
{
    Rows(R"({"gt":110,"ht":1,"b":2})");
    Story story;
    for (const char* target : {"bar", "button"})
    {
        // Does nothing useful in the first round. In the second it closes the step for the bar
        // after a mere 0.04, before that step has settled.
        ZQ_Guide::HideNow();
        ASSERT_TRUE(ZQ_Guide::ShowSync<PointingStep>(page->Find(target), &story));
        Run(0.04);
    }
    Run(0.5);
    // A mark for the bar that arrived late would make two.
    EXPECT_EQ(Part("Image_Mask").Children().size(), 1);
}

TEST_F(GuideTest, AnImpatientTapDoesNotSkipAStepThatHasNotPointedYet)
{
    Rows(R"({"gt":110,"ht":1,"b":2})");
    Story story;
    ASSERT_TRUE(ZQ_Guide::ShowSync<LateStep>(button.Get(), &story));
    // These taps begin while LateStep is still waiting. They may neither end the step nor be saved
    // up for later; the tap on the target then ends it once.
    for (int tap = 0; tap < 8; tap++) TapElsewhere();
    EXPECT_EQ(story, Story{});
    TapTarget();
    Run(0.5);
    EXPECT_EQ(story, (Story{"next", "the game goes on"}));
}

TEST_F(GuideTest, TheMarksFollowAnotherShapeOfTheWindowButNoDishThatMoves)
{
    Rows(R"({"gt":110,"ht":1,"b":2})");
    // The dish is seen by the kitchen's own camera and the marks by that of the interface, so the
    // two can be compared only as points on the screen.
    Node& kitchen = Template::Parse("kitchen.prefab", R"(
        <node><camera name="camera" add="ZQCamera2DFit"/><node name="dish" at="300,-150"/></node>)")
                        ->Instantiate();
    Story story;
    ASSERT_TRUE(ZQ_Guide::ShowSync<PointingStep>(kitchen.Find("dish"), &story));
    for (const Vec2 shape : {Vec2{1000, 720}, {900, 900}, {1920, 700}})
    {
        Screen::SetSize(shape);
        Run(0.2);
        // Moved shortly after the window changed, so the marks still have to follow.
        kitchen.Find("dish")->SetAt({shape.x / 10, -100}); // what is laid out anew in another window
        Run(1);
        const Vec2 dish = kitchen.Find("camera")->Get<Camera>()->ToScreen(kitchen.Find("dish")->Position().xy());
        // By now the window has long settled, so this move must leave the marks at the point
        // computed just before.
        kitchen.Find("dish")->SetAt({0, 0});
        Run(0.1);
        ASSERT_EQ(Part("Image_Mask").Children().size(), 1);
        for (const Node* mark : {&Part("guide/btnTarget"), Part("Image_Mask").Children()[0]})
            EXPECT_LT((UIMainCamera::UICamera()->ToScreen(mark->Position().xy()) - dish).Length(), 2) << shape.x;
    }
}

TEST_F(GuideTest, TheHintToTapCoversNeitherTheChefNorWhatSheExplains)
{
    Rows(R"({"gt":110,"ht":1,"b":2,"c":12,"text":9401500})");
    // Low in the middle, low at the right and high up, so that no single fixed spot for the hint
    // is tried against just one layout.
    for (const Vec2 at : {Vec2{0, -310}, {300, -200}, {0, 200}})
    {
        SCOPED_TRACE(testing::Message() << at.x << ", " << at.y);
        Story story;
        button->SetAt(at);
        ASSERT_TRUE(ZQ_Guide::ShowSync<PointingStep>(button.Get(), &story));
        Run(4);
        const Rect hint = Part("Continue").WorldBox();
        // A hint that never appeared could pass the overlap checks, so it has to be active first.
        EXPECT_TRUE(Part("Continue").IsActive());
        EXPECT_FALSE(hint.Overlaps(Part("character/character/bubble").WorldBox()));
        EXPECT_FALSE(hint.Overlaps(button->WorldBox()));
        ZQ_Guide::HideNow();
    }
}

TEST_F(GuideTest, TheChefComesInWithoutAFlash)
{
    Rows(R"({"gt":10,"text":9401500})");
    const Node& chef = Part("character/character");
    for (const char* lesson : {"first", "second, after one that was closed"})
    {
        ASSERT_TRUE(ZQ_Guide::ShowSync<SpeakingStep>());
        float shown = 0;
        for (int frame = 0; frame < 60; frame++, Run(0))
        {
            const auto* fade = chef.Get<CanvasGroup>();
            // A chef without a CanvasGroup counts as fully visible. If she were switched on one
            // frame before her fade began, the value would jump from 0 to 1 and break the limit of
            // 0.2.
            const float now = !chef.IsActive() ? 0 : fade ? fade->opacity : 1;
            ASSERT_LT(now - shown, 0.2f) << lesson;
            shown = now;
        }
        EXPECT_EQ(shown, 1);
        ZQ_Guide::HideNow();
    }
}

TEST_F(GuideTest, TheChefStandsWhereHerTableSays)
{
    using enum Enum_CD2_1_Guide_gt;
    // Type 110 gives a fixed place and 120 an offset from the target. The button is at about 3, 1,
    // so the offset 1, -2 leads to 4, -1. Type 150 has no row here and falls back to 0, 0.
    WriteTable("GuideData", R"({"gt":110,"absolute":true,"x":1,"y":-2},{"gt":120,"x":1,"y":-2})");
    Rows(R"({"gt":10,"text":9401500},{"gt":110,"ht":1,"text":9401500},{"gt":120,"ht":1,"text":9401500},)"
         R"({"gt":150,"ht":1,"text":9401500})");
    // The lesson is already open when this runs, because the call that shows it is the argument.
    // It is closed again before the next one starts.
    const auto shown = [this](bool isShown) {
        EXPECT_TRUE(isShown);
        Run(1);
        const Vec2 place = Part("character").Position().xy();
        ZQ_Guide::HideNow();
        return Format("{0} {1}", std::lround(place.x), std::lround(place.y));
    };
    EXPECT_EQ(shown(ZQ_GuideMap::Show(button, CustomerCount)), "1 -2");
    EXPECT_EQ(shown(ZQ_GuideMap::Show(button, TapMapChest)), "4 -1") << "from the target";
    EXPECT_EQ(shown(ZQ_Guide::ShowSync<SpeakingStep>()), "4 -1") << "without a target she stays";
    EXPECT_EQ(shown(ZQ_GuideMap::Show(button, FirstUpgradeButton)), "0 0");
}

TEST_F(GuideTest, AfterAWhileATapElsewhereEndsOnlyWhatCouldLastForEver)
{
    // A step whose target can still be tapped goes on waiting, however long it takes. The other
    // three have no such way out, so a late tap anywhere must release the player.
    const std::tuple<int, const char*, bool> cases[] = {{0, "nothing", false},
                                                        {11, "nothing", false},
                                                        {11, "the target vanishes", true},
                                                        {11, "a double tap is asked for", true},
                                                        {31, "nothing", true}};
    for (const auto& [rule, happens, ends] : cases)
    {
        SCOPED_TRACE(testing::Message() << "rule " << rule << ", " << happens);
        Rows(R"({"gt":110,"ht":3,"b":2,"c":)" + std::to_string(rule) + "}");
        // Builds the page anew, since one case destroys it.
        ShowPage();
        Story story;
        ASSERT_TRUE(ZQ_Guide::ShowSync<PointingStep>(button.Get(), &story));
        Run(1);
        // Compared as a string_view because two plain char pointers would be compared by address.
        if (happens == std::string_view("the target vanishes")) page->Destroy();
        if (happens == std::string_view("a double tap is asked for")) ZQ_Guide::Instance()->SetHandDoubleTouch();
        // The same tap comes twice: this early one must do nothing in any case, and the one after
        // the long wait decides.
        TapElsewhere();
        EXPECT_EQ(story, Story{});
        Run(20);
        TapElsewhere();
        Run(1);
        EXPECT_EQ(!story.empty(), ends);
        ZQ_Guide::HideNow();
    }
}
