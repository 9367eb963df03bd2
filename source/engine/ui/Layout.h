#pragma once

#include "engine/scene/ComponentClass.h"

enum class Direction : unsigned char { Row, Column, Grid };
constexpr std::string_view NamesOf(Direction) { return "row column grid"; }
enum class Corner : unsigned char {
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight
};
constexpr std::string_view NamesOf(Corner)
{
    return "upper-left upper-center upper-right middle-left middle-center middle-right lower-left lower-center "
           "lower-right";
}

// Arranges the active children in a row, a column or a grid, so that a hidden one leaves no gap. It runs at the end of
// every frame, inner layouts first.
class Layout final : public Component
{
public:
    static void Describe(Description<Layout>& is);

    Direction direction = Direction::Row;
    Corner alignment = Corner::MiddleCenter;
    float spacing = 0;
    float left = 0, right = 0, top = 0, bottom = 0; // padding
    int columns = 1;                                // of a grid
    bool fitsWidth = false, fitsHeight = false;     // the node becomes as large as its content

    // For a grid whose rows are about equally long: four cells become two rows of two, rather than three and one.
    static int EvenColumns(std::size_t cells, int most);

    // Lays out now, with all nested layouts and texts, for code that measures the children next.
    void Rebuild();
    static void Run();

    void Enabled() override;
    void Disabled() override;

private:
    using Children = std::span<Node* const>;

    void Place();
    Children TakeRow(Children& rest) const;
    Vec2 SizeOfRow(Children row) const;
    Vec2 SizeOf(Children children) const;
    void FitTo(Vec2 content);
    Vec2 Alignment() const;
    void PlaceRow(Children row, Vec2 upperLeft, float height) const;
};

// Marks a child that its parent's Layout leaves alone.
class LayoutIgnored final : public Component
{
};

// Sizes its node to its text.
class TextFitter final : public Component
{
public:
    static void Describe(Description<TextFitter>& is);

    bool fitsWidth = false, fitsHeight = true;
    Vec2 room;          // padding
    Vec2 atLeast;       // the minimum size
    float maxWidth = 0; // a longer text shrinks instead; 0: no limit

    void Fit();
    void Enabled() override;
    void Disabled() override;
};
