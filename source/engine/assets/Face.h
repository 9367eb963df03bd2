#pragma once

#include "engine/base/Geometry.h"

#include <string_view>

class Sprite;

// The eyes of a drawn figure. The art build draws their other look, too, shut or open, which Drawing lays over the picture now
// and then.
class Face
{
public:
    struct Look
    {
        Rect place; // in the figure's picture, from 0 to 1, from the upper left
        const Sprite* sprite = nullptr;
    };

    // `number` keeps faces apart, so that friends don't blink together.
    Face(std::string_view habit, int number, const Look& between, const Look& other);

    const Look* LookAt(double now) const; // none while the picture shows it
    bool IsLoaded() const;                // ask in each frame, or the first blink waits for its textures

private:
    struct Habit;
    static const Habit Habits[];

    const Habit* m_habit;
    double m_start;
    Look m_between, m_other; // lids take a moment to move
};
