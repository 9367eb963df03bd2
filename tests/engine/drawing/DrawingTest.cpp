/*
 * Draws a scene with one visible thing, destroys that thing and draws again with no Run in
 * between. The second drawing must bring no batch at all, both for an image on a canvas and for a
 * sprite outside of one.
 */
#include "engine/drawing/Drawing.h"
#include "SceneTest.h"
#include "engine/scene/Template.h"

namespace
{
class BatchCounter final : public Painter
{
public:
    void Begin(int, int, Color) override { batches = 0; }
    void Draw(const Batch&) override { batches++; }
    void End() override {}
    int batches = 0;
};
} // namespace

// Without its parent's place, it would stand elsewhere for one frame.
TEST_F(SceneTest, WhatWasDestroyedInThisFrameIsNotDrawn)
{
    for (const char* thing : {"<node canvas='Default' Canvas.camera='eye'><image name='thing'/></node>",
                              "<sprite sprite='Assets/Duviriz/UI_Pub/Rating/rating_cook.png'/>"})
    {
        Node& view = Template::Parse("view.prefab", std::string("<node><camera name='eye'/>") + thing + "</node>")
                         ->Instantiate();
        BatchCounter painter;
        Run(0.1);
        Drawing::DrawScene(painter);
        // Makes sure that the thing was visible, or the zero below would prove nothing.
        EXPECT_GT(painter.batches, 0) << thing;
        // The camera comes first in the template, so the last child is the sprite, or the canvas
        // together with its image.
        view.Children().back()->Destroy();
        Drawing::DrawScene(painter);
        EXPECT_EQ(painter.batches, 0) << thing;
        view.Destroy();
        Run(0);
    }
}
