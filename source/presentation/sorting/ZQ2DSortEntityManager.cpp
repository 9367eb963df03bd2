#include "presentation/sorting/ZQ2DSortEntityManager.h"

#include <bit>

static const RegisteredComponent<ZQ2DSortEntityManager<ZQ2DSortEntity>> registeredSortManager("ZQ2DSortEntityManager");

namespace
{
constexpr std::size_t WordBits = 64;
}

std::span<const int> DepthSorter::Sort(std::span<const Footprint> things)
{
    if (std::equal(things.begin(), things.end(), m_things.begin(), m_things.end())) return m_order;
    m_things.assign(things.begin(), things.end());
    m_words = things.size() / WordBits + 1;
    Compare();
    CutRings();

    m_order.clear();
    m_placed.assign(m_words, 0);
    for (std::size_t i = 0; i < things.size(); i++) Place(i);
    return m_order;
}

void DepthSorter::Compare()
{
    m_behind.assign(m_things.size() * m_words, 0);
    m_inFront.assign(m_things.size() * m_words, 0);
    for (std::size_t i = 0; i < m_things.size(); i++)
        for (std::size_t word = 0; word < m_words; word++)
        {
            const Footprint& one = m_things[i];
            const std::size_t first = word * WordBits, end = std::min(first + WordBits, m_things.size());
            std::uint64_t behind = 0, inFront = 0;
            for (std::size_t j = first; j < end; j++)
            {
                // Without branches, for hardly anything could be foreseen here.
                const Footprint& other = m_things[j];
                const std::uint64_t overlaps = (i != j) & one.bounds.Touches(other.bounds);
                behind |= (overlaps & other.IsBehind(one)) << (j - first);
                inFront |= (overlaps & one.IsBehind(other)) << (j - first);
            }
            m_behind[i * m_words + word] = behind;
            m_inFront[i * m_words + word] = inFront;
        }
}

// Things at the same height are all behind each other. Where three or more go round like that, the links between them are
// cut, and they stay in the order in which they were given.
void DepthSorter::CutRings()
{
    const auto isLine = [](const Footprint& thing) { return thing.isLine; };
    const bool hasLines = std::any_of(m_things.begin(), m_things.end(), isLine);
    const Bits before = m_behind;
    const auto isInRing = [&](std::size_t thing, std::size_t behind) {
        std::uint64_t between = 0;
        for (std::size_t i = 0; i < m_words; i++)
            between |= m_inFront[thing * m_words + i] & before[behind * m_words + i];
        return between != 0;
    };
    for (std::size_t i = 0; i < m_things.size(); i++)
        for (std::size_t word = 0; word < m_words && !m_things[i].isLine; word++)
        {
            std::uint64_t& behind = m_behind[i * m_words + word];
            // Among points only those at the same height can go round.
            std::uint64_t maybe = hasLines ? behind : behind & m_inFront[i * m_words + word];
            for (; maybe; maybe &= maybe - 1)
            {
                const std::size_t other = word * WordBits + std::countr_zero(maybe);
                if (!m_things[other].isLine && isInRing(i, other)) behind &= ~(maybe & -maybe);
            }
        }
}

// After all that are behind it.
void DepthSorter::Place(std::size_t thing)
{
    const std::uint64_t bit = std::uint64_t{1} << thing % WordBits;
    if (m_placed[thing / WordBits] & bit) return;
    m_placed[thing / WordBits] |= bit;
    for (std::size_t word = 0; word < m_words; word++)
        while (const std::uint64_t left = m_behind[thing * m_words + word] & ~m_placed[word])
            Place(word * WordBits + std::countr_zero(left));
    m_order.push_back(static_cast<int>(thing));
}
