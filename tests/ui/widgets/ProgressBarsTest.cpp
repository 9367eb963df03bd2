/*
 * Checks three bars that move to a new value either at once or over time. Make returns the bar
 * from a parsed template, and the shared counter shows how many animations called back on
 * finishing.
 */
#include "SceneTest.h"

#include "engine/scene/Template.h"
#include "ui/widgets/ZQImageFillAnimation.h"
#include "ui/widgets/ZQProgressBarImage.h"
#include "ui/widgets/ZQTweenProgressBar.h"

class ProgressBarTest : public SceneTest
{
protected:
    template <class Bar>
    static Bar& Make(const std::string& xml)
    {
        return *Template::Parse("bar.prefab", xml)->Instantiate().GetBelow<Bar>();
    }

    int completed = 0;
    const Action<> complete = [this] { completed++; };
};

TEST_F(ProgressBarTest, AnImageBarTakesItsTimeForAnyDistance)
{
    auto& bar = Make<ZQProgressBarImage>("<image ZQProgressBarImage.min='20' ZQProgressBarImage.max='220'/>");
    bar.SetPercent(1, {.atOnce = false});
    Run(0.1);
    bar.SetPercent(50); // the next animation must not inherit that one's small step
    // Half of the 200 between min and max, added to the min of 20.
    EXPECT_EQ(bar.GetNode().Size().x, 120);

    // Speed 2 means half a second for the whole way, whatever its length: after 0.25 seconds the
    // bar is halfway from 120 to 20.
    bar.SetPercent(0, {.atOnce = false, .complete = complete, .speed = 2});
    Run(0.25);
    EXPECT_NEAR(bar.GetNode().Size().x, 70, 0.1);
    Run(0.3);
    EXPECT_EQ(bar.GetNode().Size().x, 20);
    EXPECT_EQ(completed, 1);
}

TEST_F(ProgressBarTest, ATweenBarReportsWhatItShows)
{
    auto& bar = Make<ZQTweenProgressBar>("<use template='kit/tween_bar' size='500,30'/>");
    float shown = 0;
    bar.OnPercentChangedDelegate = [&](float percent) { shown = percent; };
    bar.SetPercent(20);
    bar.SetPercentWithDuration(80, 1, complete, Ease::Linear);
    Run(0.5);
    // Halfway from 20 to 80. The bar moves about 1 percent in a frame, which the tolerance covers.
    EXPECT_NEAR(shown, 50, 1.1);
    Run(0.6);
    EXPECT_EQ(bar.GetNode().Child("front")->Size(), (Vec2{400, 30}));
    EXPECT_EQ(completed, 1);
}

TEST_F(ProgressBarTest, AFillIsStoppedByAValidAmountOnly)
{
    auto& bar = Make<ZQImageFillAnimation>("<use template='kit/fill_bar'/>");
    bar.AnimationToFillAmount(1, 0.5f, complete);
    // 1.2 is out of range and ignored, so the animation runs on to 1 and completes. The valid 0.5
    // below ends the second one without its callback, which leaves completed at 1.
    bar.SetFillAmount(1.2f);
    Run(0.6);
    EXPECT_EQ(bar.TargetImage()->Fill(), 1);

    bar.AnimationToFillAmount(0, 0.5f, complete);
    Run(0.1);
    bar.SetFillAmount(0.5f);
    Run(0.6);
    EXPECT_EQ(bar.TargetImage()->Fill(), 0.5f);
    EXPECT_EQ(completed, 1);
}
