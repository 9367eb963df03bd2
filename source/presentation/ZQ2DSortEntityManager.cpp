/*
 * Sorts footprints so that things come after those behind them. Sort first collects the links
 * between touching pairs, then cuts those that form rings, and last places the things depth first.
 * Its working buffers and result are members that the next call reuses, so the returned span is
 * good only until the input changes.
 */
#include "presentation/ZQ2DSortEntityManager.h"

#include <numeric>

static const RegisteredComponent<ZQ2DSortEntityManager<ZQ2DSortEntity>> registered("ZQ2DSortEntityManager");

std::span<const int> DepthSorter::Sort(std::span<const Footprint> things)
{
    if (std::equal(things.begin(), things.end(), m_things.begin(), m_things.end())) return m_order;
    m_things.assign(things.begin(), things.end());
    FindBehind();
    CutRings();

    m_order.clear();
    m_isPlaced.assign(things.size(), false);
    for (std::size_t i = 0; i < things.size(); i++) Place(static_cast<int>(i));
    return m_order;
}

void DepthSorter::FindBehind()
{
    const int count = static_cast<int>(m_things.size());
    // The outer list never shrinks, so the inner lists keep their memory from one call to the
    // next.
    m_behind.resize(std::max(m_behind.size(), m_things.size()));
    for (std::vector<int>& behind : m_behind) behind.clear();
    for (int i = 0; i < count; i++)
        for (int j = i + 1; j < count; j++)
        {
            // A pair that doesn't touch gets no link, and neither constrains the other.
            if (!m_things[i].bounds.Touches(m_things[j].bounds)) continue;
            if (m_things[i].IsBehind(m_things[j])) m_behind[j].push_back(i);
            if (m_things[j].IsBehind(m_things[i])) m_behind[i].push_back(j);
        }
}

// Things at the same height are all behind each other. Where three or more go round like that, the links between them are
// cut, and they stay in the order in which they were given.
void DepthSorter::CutRings()
{
    const std::size_t count = m_things.size(), words = count / 64 + 1;
    m_behindBits.assign(count * words, 0);
    m_inFrontBits.assign(count * words, 0);
    const auto mark = [words](Bits& bits, std::size_t row, std::size_t i) {
        // Each thing has a row of `words` words with one bit per thing: thing 70 is bit 6 of the
        // row's word 1.
        bits[row * words + i / 64] |= std::uint64_t{1} << i % 64;
    };
    for (std::size_t i = 0; i < count; i++)
        for (const int other : m_behind[i])
        {
            mark(m_behindBits, i, other);
            mark(m_inFrontBits, other, i);
        }

    for (std::size_t i = 0; i < count; i++)
    {
        // Links to or from a line are kept even within a ring.
        if (m_things[i].IsLine()) continue;
        std::erase_if(m_behind[i], [&](int other) {
            if (m_things[other].IsLine()) return false;
            // Looks for a third thing in front of `i` and behind `other`. If 1 is behind 0, 0
            // behind 2 and 2 behind 1, then 2 closes the ring and 0 loses its link to 1. The bits
            // aren't updated by the cuts, so earlier cuts don't hide a ring.
            const std::uint64_t *inFront = &m_inFrontBits[i * words], *behind = &m_behindBits[other * words];
            return std::inner_product(inFront, inFront + words, behind, std::uint64_t{0}, std::bit_or{},
                                      std::bit_and{}) != 0;
        });
    }
}

// After all that are behind it.
void DepthSorter::Place(int thing)
{
    if (m_isPlaced[thing]) return;
    // Must be set before the recursion, or two things behind each other would call Place without
    // end. With 0 and 1 linked both ways, Place(0) places 1 first, whose link back to 0 returns at
    // once: the order is 1, 0.
    m_isPlaced[thing] = true;
    for (const int behind : m_behind[thing]) Place(behind);
    m_order.push_back(thing);
}
