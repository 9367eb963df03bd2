/*
 * Shows one figure at a time, lets the scene run in forty steps of 0.5 and draws it after each,
 * gathering the corner totals. Two different totals mean that the figure blinked, one means that
 * it kept the same look throughout. Images and sprites go through the same cases: plain ones must
 * blink, half-clear or grey ones must not. Each case builds its own screen and destroys it before
 * the next.
 */
#include "SceneTest.h"
#include "engine/base/Format.h"
#include "engine/drawing/Drawing.h"
#include "engine/scene/Template.h"

#include <set>

namespace
{
// Counts the corners of all that is drawn: the other look of a figure's eyes brings four more.
class CornerCounter final : public Painter
{
public:
    void Begin(int, int, Color) override { corners = 0; }
    void Draw(const Batch& batch) override { corners += batch.vertices.size(); }
    void End() override {}
    std::size_t corners = 0;
};
} // namespace

TEST_F(SceneTest, FiguresBlinkInTheWorldAndOnCanvasesUnlessTheyCanBeSeenThrough)
{
    const struct
    {
        const char *kind, *look;
        bool blinks;
    } cases[] = {{"image", "", true},  {"image", "color='#ffffff80'", false},  {"image", "grey='true'", false},
                 {"sprite", "", true}, {"sprite", "color='#ffffff80'", false}, {"sprite", "grey='true'", false}};
    for (const auto& [kind, look, blinks] : cases)
    {
        Node& screen = Template::Parse("figure.prefab",
                                       Format("<node><camera name='eye'/><node canvas='Default' Canvas.camera='eye'>"
                                              "<{0} sprite='Assets/Duviriz/UI_Pub/Rating/rating_cook.png' {1}/>"
                                              "</node></node>",
                                              kind, look))
                           ->Instantiate();
        CornerCounter painter;
        // Equal totals fall together in the set, so its size is the number of different looks
        // seen, however often the figure blinked.
        std::set<std::size_t> seen;
        for (int moment = 0; moment < 40; moment++)
        {
            // Time must pass between two drawings, or all forty would show the same moment.
            Run(0.5);
            Drawing::DrawScene(painter);
            seen.insert(painter.corners);
        }
        EXPECT_EQ(seen.size(), blinks ? 2u : 1u) << kind << look;
        screen.Destroy();
        Run(0);
    }
}
