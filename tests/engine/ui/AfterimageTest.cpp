/*
 * Follows the brightness of one pixel while a canvas that has been destroyed fades out. The frames
 * are run by hand, so the time that has passed is known exactly.
 */
#include "engine/ui/Afterimage.h"

#include "SceneTest.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/PicturePainter.h"
#include "engine/drawing/Screen.h"
#include "engine/scene/Template.h"

namespace
{
using AfterimageTest = SceneTest;

int BrightnessInTheMiddle()
{
    PicturePainter painter;
    Drawing::DrawScene(painter);
    // Row 36, column 72 of a picture 144 wide. The lowest byte is one colour channel.
    return static_cast<int>(painter.Pixels()[36 * 144 + 72] & 0xff);
}

TEST_F(AfterimageTest, ACanvasFadesFromTheScreenAfterItHasGone)
{
    Screen::SetSize({144, 72});
    Node& root = Template::Parse("page", R"(<node><camera name="camera" background="#000000"/>
        <node name="page" canvas="Default" Canvas.camera="camera"><image sprite="toast" size="1400,700"/></node></node>)")
                     ->Instantiate();
    const auto pass = [](float seconds) { Scene::Current().Frame(seconds); };
    pass(0.01);
    const int before = BrightnessInTheMiddle();
    ASSERT_GT(before, 200);

    Node& page = *root.Find("page");
    // Has to come before Destroy, while there is still a canvas to take the picture from.
    Afterimage::Leave(*page.Get<Canvas>(), 0.15f);
    page.Destroy();
    EXPECT_EQ(BrightnessInTheMiddle(), before);
    pass(0.08);
    pass(0.01);
    // 0.09 of the 0.15 seconds are over.
    const int halfway = BrightnessInTheMiddle();
    EXPECT_TRUE(halfway > 20 && halfway < before - 20) << halfway;
    pass(0.1);
    pass(0.01);
    // By now 0.2 seconds have passed.
    EXPECT_EQ(BrightnessInTheMiddle(), 0);
    EXPECT_FALSE(root.GetBelow<Afterimage>());
    root.Destroy();
}
} // namespace
