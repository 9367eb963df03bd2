#include "SceneTest.h"

#include "engine/drawing/Painter.h"
#include "engine/drawing/Screen.h"
#include "engine/scene/Template.h"

namespace
{
// Where letters were drawn.
class Ink final : public Painter
{
public:
    void Begin(int, int, Color) override {}
    void Draw(const Batch& batch) override
    {
        for (const Vertex& corner : batch.vertices) area = area.Around({corner.position, corner.position});
    }
    void End() override {}

    Rect area{{1e6f, 1e6f}, {-1e6f, -1e6f}};
};
} // namespace

using TextTest = SceneTest;

TEST_F(TextTest, WhatIsTooLongFitsIntoItsBoxAllTheSame)
{
    Screen::SetSize({1440, 720});
    const std::string longText = "Some languages need twice as many letters for the same thing. ";
    for (const std::string words : {R"(wrap="true")", R"(wrap="false")"})
    {
        Node& screen =
            Template::Parse("screen.prefab", R"(<node><camera name="eye"/><node canvas="Default" Canvas.camera="eye">
            <text style="body" size="300,120" )" +
                                                 words + " text=\"" + longText + longText + "\"/></node></node>")
                ->Instantiate();
        Ink ink;
        scene.Frame(1.0 / 60, &ink);
        EXPECT_NEAR(ink.area.Center().x, 720, 3) << words;
        EXPECT_LE(ink.area.Width(), 304) << words;
        EXPECT_GE(ink.area.Width(), 240) << words;
        EXPECT_LE(ink.area.Height(), 124) << words;
        screen.DestroyNow();
    }
}
