/*
 * Draws one square into a ChangedFrames that stands before a PicturePainter, and changes one thing
 * about it at a time. After a change the frame must be reported and the picture must equal one
 * painted from nothing; the same frame drawn again must not be reported. The changes add up, as
 * each works on what the ones before it have left.
 */
#include "engine/drawing/ChangedFrames.h"
#include "engine/drawing/Texture.h"

#include <gtest/gtest.h>

// A square on a small screen: what a change of it, or none, must pass on.
TEST(ChangedFrames, OnlyAFrameThatLooksDifferentIsPassedOn)
{
    PicturePainter picture;
    ChangedFrames frames(picture);
    int side = 8;
    Color background;
    auto texture = std::make_unique<Texture>(1, 1);
    Rect clip{{0, 0}, {8, 8}};
    std::array<Vertex, 4> corners{{{{1, 1}}, {{5, 1}}, {{5, 5}}, {{1, 5}}}};
    std::vector<int> indices{0, 1, 2, 0, 2, 3};

    // Leaves the frame open, so the caller decides whether to end it or to begin it anew.
    const auto draw = [&](Painter& painter, int times = 1) {
        painter.Begin(side, side, background);
        for (; times > 0; times--) painter.Draw({texture.get(), Blend::Normal, clip, corners, indices});
    };
    // The order counts: the texture's pixels have to change before the texture is taken away,
    // since that change goes through the pointer.
    const std::pair<const char*, std::function<void()>> changes[] = {
        {"the first frame", [] {}},
        {"a corner's place", [&] { corners[2].position.x = 7; }},
        {"a corner's colour", [&] { corners[2].color.a = 100; }},
        {"a triangle less", [&] { indices.resize(3); }},
        {"pixels of the texture", [&] { texture->Put(0, 0, 1, 1, std::array{0xff3366ccu}); }},
        {"another texture", [&] { texture = std::make_unique<Texture>(1, 1); }},
        {"no texture", [&] { texture.reset(); }},
        {"the clip", [&] { clip.max.x = 3; }},
        {"the background", [&] { background.r = 0; }},
        {"the screen's size", [&] { side = 9; }},
        {"a window that lost its picture", [&] { frames.Forget(); }},
    };
    for (const auto& [name, change] : changes)
    {
        SCOPED_TRACE(name);
        change();
        draw(frames, 2); // begun anew, as when a picture had to be loaded first
        draw(frames);
        frames.End();
        EXPECT_TRUE(frames.TakeChange());
        PicturePainter expected;
        draw(expected);
        EXPECT_TRUE(std::ranges::equal(picture.Pixels(), expected.Pixels()));

        // Nothing has changed by now. This also fails if the answer taken above were still
        // standing.
        draw(frames);
        frames.End();
        EXPECT_FALSE(frames.TakeChange());
    }
}
