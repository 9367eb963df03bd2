#pragma once

#include "engine/base/PlugList.h"
#include "engine/scene/Node.h"

#include <random>
#include <string>
#include <vector>

// The monkey's own random numbers. Drawing the game's would make the repeating story, which has no monkey, go another way.
class Dice
{
public:
    explicit Dice(unsigned seed) : m_generator(seed) {}

    int Between(int least, int most) { return least + static_cast<int>(m_generator() % (most - least + 1)); }
    bool Happens(int percent) { return Between(1, 100) <= percent; }
    template <class List>
    auto OneOf(const List& list)
    {
        return list[Between(0, static_cast<int>(std::size(list)) - 1)];
    }

private:
    std::mt19937 m_generator;
};

// One kind of step that the monkey takes. It only looks at the game, and answers with the lines of a story: none if it
// isn't possible now.
struct MonkeyMove
{
    using Lines = std::vector<std::string>;

    int weight; // all together weigh about 100
    Lines (*choose)(Dice&);
};
inline PlugList<MonkeyMove> monkeyMoves;

namespace Monkey
{
// Monkeys touch by coordinates, because paths aren't unique.
std::string PointOn(const Node& target);
// With the path as a comment.
std::string TapLine(const Node& target, const char* command = "tap");
} // namespace Monkey
