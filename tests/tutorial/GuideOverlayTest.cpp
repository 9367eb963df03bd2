#include "GuideTest.h"
#include "engine/drawing/Screen.h"
#include "presentation/camera/ZQCamera2DFit.h"
#include "tutorial/screens/ZQ_GuideMap.h"

namespace
{
// Points at a button, and records what becomes of it.
class PointingStep : public ZQ_GuideCore
{
public:
    PointingStep() : ZQ_GuideCore(Guide::CustomerCount) {}
    void OnInit(Node* target, Story* story)
    {
        m_target = target;
        m_story = story;
        m_Action1 = [story] { story->push_back("the game goes on"); };
    }
    bool FindTargets() override
    {
        AddTarget(m_target);
        return m_target;
    }
    void OnNext() override { m_story->push_back("next"); }

private:
    Ref<Node> m_target;
    Story* m_story = nullptr;
};

// Its target is still on its way.
struct LateStep final : PointingStep
{
    Task<> OnShow(ZQ_Guide& guide) override
    {
        co_await Delay(500);
        co_await PointingStep::OnShow(guide);
    }
};
} // namespace

TEST_F(GuideTest, TheRowSaysWhichTapEndsAStep)
{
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
            EXPECT_EQ(ZQ_Guide::Active(), story.empty());
            ZQ_Guide::HideNow();
        }
}

TEST_F(GuideTest, AStepThatIsClosedAtOnceMarksNothingInTheNextOne)
{
    Rows(R"({"gt":110,"ht":1,"b":2})");
    Story story;
    for (const char* target : {"bar", "button"})
    {
        ZQ_Guide::HideNow();
        ASSERT_TRUE(ZQ_Guide::ShowSync<PointingStep>(page->Find(target), &story));
        Run(0.04);
    }
    Run(0.5);
    EXPECT_EQ(Part("Image_Mask").Children().size(), 1);
}

TEST_F(GuideTest, AnImpatientTapDoesNotSkipAStepThatHasNotPointedYet)
{
    Rows(R"({"gt":110,"ht":1,"b":2})");
    Story story;
    ASSERT_TRUE(ZQ_Guide::ShowSync<LateStep>(button.Get(), &story));
    for (int tap = 0; tap < 8; tap++) TapElsewhere();
    EXPECT_EQ(story, Story{});
    TapTarget();
    Run(0.5);
    EXPECT_EQ(story, (Story{"next", "the game goes on"}));
}

TEST_F(GuideTest, TheMarksStayOnADishWhenTheWindowChangesItsShapeAndWhenTheDishMoves)
{
    Rows(R"({"gt":110,"ht":1,"b":2})");
    Node& kitchen = Template::Parse("kitchen.prefab", R"(
        <node><camera name="camera" add="ZQCamera2DFit"/><node name="dish" at="300,-150"/></node>)")
                        ->Instantiate();
    Story story;
    ASSERT_TRUE(ZQ_Guide::ShowSync<PointingStep>(kitchen.Find("dish"), &story));
    for (const Vec2 shape : {Vec2{1440, 720}, {1000, 720}, {900, 900}, {1920, 700}})
    {
        Screen::SetSize(shape);
        Run(0.5);
        kitchen.Find("dish")->SetAt({shape.x / 10, -100}); // what is laid out anew in another window
        Run(0.1);
        const Vec2 dish = kitchen.Find("camera")->Get<Camera>()->ToScreen(kitchen.Find("dish")->Position().xy());
        ASSERT_EQ(Part("Image_Mask").Children().size(), 1);
        for (const Node* mark : {&Part("guide/btnTarget"), Part("Image_Mask").Children()[0]})
            EXPECT_LT((UIMainCamera::UICamera()->ToScreen(mark->Position().xy()) - dish).Length(), 2) << shape.x;
    }
}

TEST_F(GuideTest, TheHintToTapCoversNeitherTheChefNorWhatSheExplains)
{
    Rows(R"({"gt":110,"ht":1,"b":2,"c":12,"text":9401500})");
    for (const Vec2 at : {Vec2{0, -310}, {300, -200}, {0, 200}})
    {
        SCOPED_TRACE(testing::Message() << at.x << ", " << at.y);
        Story story;
        button->SetAt(at);
        ASSERT_TRUE(ZQ_Guide::ShowSync<PointingStep>(button.Get(), &story));
        Run(4);
        const Rect hint = Part("Continue").WorldBox();
        EXPECT_TRUE(Part("Continue").IsActive());
        EXPECT_FALSE(hint.Overlaps(Part("character/character/bubble").WorldBox()));
        EXPECT_FALSE(hint.Overlaps(button->WorldBox()));
        ZQ_Guide::HideNow();
    }
}

TEST_F(GuideTest, OnAFullScreenTheChefLeavesWhatSheSpeaksOfFree)
{
    Rows(R"({"gt":1010,"ht":2,"b":1,"c":21,"text":9401500})");
    Node& gifts = *page->Find("bar");
    gifts.SetAt({0, 12});
    gifts.SetSize({1240, 152});
    std::vector<Node*> targets{&gifts};
    for (const auto& [name, at] :
         {std::pair{"icon", Vec2{-117, -120}}, {"button", {508, -120}}, {"corner", {508, -240}}})
    {
        targets.push_back(page->Find(name));
        targets.back()->SetAt(at);
    }
    ASSERT_TRUE(ZQ_GuideMap_MultiTarget::Show(targets, Enum_CD2_1_Guide_gt::DailyTaskScores, {}));
    Run(2);
    EXPECT_FALSE(Part("character").WorldBox().Overlaps(gifts.WorldBox()));
}
