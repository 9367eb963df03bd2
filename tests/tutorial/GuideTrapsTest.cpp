// Whatever happens during a step, the player gets the game back, and it goes on exactly once.

#include "GuideTest.h"
#include "engine/base/Format.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/input/ZQInputController.h"
#include "tutorial/screens/ZQ_GuideMap.h"

namespace
{
// The one place where a step goes wrong: it finds no target, or one of its three overrides throws.
enum class Fault { None, NoTarget, ThrowsOnShow, ThrowsOnUpdate, ThrowsOnNext };

// A step that fails where its fault says and counts in ends how often its end action runs. That
// count shows whether the flow that waited for the step went on, and how often.
class FaultyStep final : public ZQ_GuideCore
{
public:
    FaultyStep() : ZQ_GuideCore(Guide::CustomerCount) {}
    void OnInit(Node* target, Fault fault, int* ends)
    {
        m_target = target;
        m_fault = fault;
        // Only the pointer is captured, so the test's counter has to outlive the step.
        m_Action1 = [ends] { ++*ends; };
    }
    bool FindTargets() override
    {
        ThrowIf(Fault::ThrowsOnShow);
        if (m_fault != Fault::NoTarget) AddTarget(m_target);
        return m_fault != Fault::NoTarget;
    }
    void OnUpdate(float) override { ThrowIf(Fault::ThrowsOnUpdate); }
    void OnNext() override { ThrowIf(Fault::ThrowsOnNext); }

private:
    void ThrowIf(Fault fault) const
    {
        if (m_fault == fault) throw std::runtime_error("torn");
    }
    Ref<Node> m_target;
    Fault m_fault{};
};

class GuideTrapsTest : public GuideTest
{
protected:
    // A patient player, who tries the target, and then anything else.
    bool GetsOut()
    {
        // With both taps a round takes 1.2 s, as each tap runs 0.1 s. The loop stops as soon as
        // the overlay is inactive, and gives up after 25 rounds.
        for (int seconds = 0; seconds < 25 && ZQ_Guide::Active(); seconds++)
        {
            // The button is gone if the page was destroyed during the step.
            if (button) TapTarget();
            TapElsewhere();
            Run(1);
        }
        // Gives the overlay a second to finish. The player is free only if the overlay, the event
        // block and the block of the back key have all gone.
        Run(1);
        return !ZQ_Guide::Active() && !GlobalEventInterrupter::IsEventInterrupted() &&
               !ZQInputController::isEscapeBlocked();
    }
};
} // namespace

TEST_F(GuideTrapsTest, NoStepHoldsThePlayer)
{
    const std::string marks[] = {"0", "3"}, rules[] = {"0", "11", "12", "21", "22", "31"};
    // Each mishap strikes under 2 marks and 6 rules at 3 moments, so the 7 of them make 252 runs.
    const std::pair<const char*, std::function<void()>> mishaps[] = {
        {"nothing", [] {}},
        {"the back key", [] { ZQInputController::DispatchEscapePressedEvent(); }},
        {"a pause",
         [this] {
             scene.AppPaused(true);
             Run(30);
             scene.AppPaused(false);
         }},
        {"the target vanishes", [this] { page->Destroy(); }},
        {"two hides at once", [] { ZQ_Guide::Hide(true), ZQ_Guide::Hide(true); }},
        {"only the step is hidden", [] { ZQ_Guide::Hide(false); }},
        {"another screen loads", [] { ZQ_Guide::HideNow(); }}};

    for (const std::string& mark : marks)
        for (const std::string& rule : rules)
        {
            // 110 is the row that a CustomerCount step looks up; the next test writes 120 to leave
            // the step without one.
            Rows(R"({"gt":110,"text":9406510,"ht":)" + mark + R"(,"b":2,"c":)" + rule + "}");
            for (const auto& [mishap, happens] : mishaps)
                for (const double moment : {0.0, 0.05, 1.0})
                {
                    SCOPED_TRACE(Format("mark {0}, rule {1}, {2} after {3} s", mark, rule, mishap, moment));
                    ShowPage();
                    int ends = 0;
                    ASSERT_TRUE(ZQ_Guide::ShowSync<FaultyStep>(button.Get(), Fault::None, &ends));
                    // At moment 0.0 the mishap comes right after ShowSync, before a single frame
                    // has run.
                    if (moment > 0) Run(moment);
                    happens();
                    // Only one step can be up at a time, so one that hangs would spoil the runs
                    // after it; hence the test stops here.
                    ASSERT_TRUE(GetsOut());
                    EXPECT_EQ(ends, 1);
                }
        }
}

TEST_F(GuideTrapsTest, ABrokenStepEndsTheLessonAndTheGameGoesOn)
{
    for (const Fault fault : {Fault::NoTarget, Fault::ThrowsOnShow, Fault::ThrowsOnUpdate, Fault::ThrowsOnNext})
        for (const bool hasRow : {true, false})
        {
            SCOPED_TRACE(testing::Message()
                         << "fault " << static_cast<int>(fault) << (hasRow ? "" : ", without a row"));
            Rows(hasRow ? R"({"gt":110,"ht":1})" : R"({"gt":120,"ht":1})");
            int ends = 0;
            ASSERT_TRUE(ZQ_Guide::ShowSync<FaultyStep>(button.Get(), fault, &ends));
            // The refused step shares the counter, so the later check for 1 also shows that its
            // end action didn't run.
            EXPECT_FALSE(ZQ_Guide::ShowSync<FaultyStep>(button.Get(), fault, &ends)) << "one at a time";
            Run(1);
            TapTarget();
            Run(1);
            EXPECT_FALSE(ZQ_Guide::Active());
            EXPECT_EQ(ends, 1);
            // Empties the log as well, or this round's message would satisfy the check of the next
            // round.
            EXPECT_FALSE(std::exchange(logged, {}).empty());
        }
}

TEST_F(GuideTrapsTest, AScreenThatClosesTakesItsLessonWithIt)
{
    Rows(R"({"gt":110,"ht":1})");
    // Stays empty until the callback runs, which tells "ended as not done" from "never ended".
    std::optional<bool> isDone;
    const auto ended = [&isDone](bool done) { isDone = done; };
    ASSERT_TRUE(ZQ_ScreenGuide::Show({ZQ_ScreenGuide::Circle(button)}, Enum_CD2_1_Guide_gt::CustomerCount, ended));
    page->Destroy();
    Run(1);
    EXPECT_EQ(isDone, false);
    EXPECT_EQ(logged, Story()) << "the screen may close at any time";
}
