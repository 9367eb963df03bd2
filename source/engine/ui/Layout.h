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

// Puts its node's visible children beside each other, so that a hidden one leaves no gap. It works at the end of every
// frame; inner groups come before outer ones.
class Layout final : public Component
{
public:
    static void Describe(Description<Layout>& is);

    Direction direction = Direction::Row;
    Corner alignment = Corner::MiddleCenter;
    float spacing = 0;
    float left = 0, right = 0, top = 0, bottom = 0; // room around the children
    int columns = 1;                                // of a grid
    bool fitsWidth = false, fitsHeight = false;     // the node becomes as large as its content

    // At once and with all groups and texts inside, for those who measure or move the children next.
    void Rebuild();
    static void Run();

    void Enabled() override;
    void Disabled() override;

private:
    void Place();
};

// Marks a child that stands on its own: the group around it leaves it where it is.
class LayoutIgnored final : public Component
{
};

// Makes its node as large as the text on it needs.
class TextFitter final : public Component
{
public:
    static void Describe(Description<TextFitter>& is);

    bool fitsWidth = false, fitsHeight = true;
    Vec2 room;    // added around the text
    Vec2 atLeast; // it never becomes smaller

    void Fit();
    void Enabled() override;
    void Disabled() override;
};
