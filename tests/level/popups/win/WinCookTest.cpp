/*
 * Runs the winner prefab frame by frame and checks which animation its figure plays, from waiting
 * through the cheer to idling. A second test turns the whole node tree into text at the start and
 * end of the animations, so that a mismatch shows the node that differs.
 */
#include "level/popups/win/WinCook.h"

#include "engine/base/Format.h"
#include "engine/ui/Image.h"
#include "level/view/LevelViewTest.h"

#include <cmath>

namespace
{
class WinCookTest : public LevelViewTest
{
protected:
    WinCookTest() : cook(Assets::LoadTemplate("Assets/Duviriz/Cook/winner.prefab")->Instantiate()) {}

    std::string Current() const { return cook.Get<Figure>()->Current(); }
    // The cheer may begin some time after the call, so this waits up to 100 frames of 0.05 s for
    // an animation whose name starts with a digit. If none comes, it returns whatever is playing
    // then.
    std::string NextCheer(int stars)
    {
        cook.Get<WinCook>()->Cheer(stars);
        for (int frame = 0; frame < 100 && !std::isdigit(Current()[0]); frame++) Run(0.05);
        return Current();
    }

    Node& cook;
};

std::string PoseOf(const Node& node)
{
    // Rounding hides float noise: positions and angles are compared in tenths, scales in
    // hundredths.
    const auto rounded = [](float number) { return static_cast<int>(std::lround(number * 10)); };
    // Whole turns are dropped: 360 degrees equals 0, and 350 becomes -10.
    const float turn = std::remainder(node.Rotation().z, 360.0f);
    std::string pose = Format("{0}: {1} {2} {3} {4} {5}", node.Path(), rounded(node.At().x), rounded(node.At().y),
                              rounded(10 * node.Scale().x), rounded(10 * node.Scale().y), rounded(turn));
    if (const Image* image = node.Get<Image>(); image && image->GetSprite())
        pose += " " + image->GetSprite()->Address();
    for (const Node* child : node.Children()) pose += "\n" + PoseOf(*child);
    return pose;
}
} // namespace

TEST_F(WinCookTest, WaitsForTheStarsCheersByTheirNumberAndIdles)
{
    Run(3); // a piggy bank is fed first
    EXPECT_EQ(Current(), "hope");
    EXPECT_EQ(NextCheer(2)[0], '2');
    Run(3);
    const std::string idle = Current();
    EXPECT_TRUE(idle.starts_with("idle")) << idle;
    Run(4);
    EXPECT_TRUE(Current().starts_with("idle")) << Current();
}

// Else she would jump from one animation into the next.
TEST_F(WinCookTest, EachAnimationEndsInThePoseInWhichTheNextBegins)
{
    Animator& animator = *cook.Get<Animator>();
    // The second argument picks the moment, 0 for the start and 1 for the end.
    animator.Play("arrive", 1);
    const std::string rest = PoseOf(cook);
    for (const AnimationState& state : animator.States())
    {
        const std::string& name = state.clip->name;
        if (name == "arrive") continue;
        animator.Play(name, 0);
        EXPECT_EQ(PoseOf(cook), rest) << name << " begins elsewhere";
        animator.Play(name, 1);
        EXPECT_EQ(PoseOf(cook), rest) << name << " ends elsewhere";
    }
}
