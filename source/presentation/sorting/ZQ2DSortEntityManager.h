#pragma once

#include "engine/scene/Scene.h"
#include "presentation/sorting/ZQ2DSortEntity.h"

#include <span>

// Finds the order in which things that stand around are drawn, from the farthest to the nearest. Only what overlaps is
// compared, and nothing at all while nobody moves.
class DepthSorter
{
public:
    using Footprint = ZQ2DSortEntity::Footprint;
    std::span<const int> Sort(std::span<const Footprint> things); // holds until the next call

private:
    // A row for each thing, with a bit for each other one.
    using Bits = std::vector<std::uint64_t>;

    void Compare();
    void CutRings();
    void Place(std::size_t thing);

    std::vector<Footprint> m_things;
    std::size_t m_words = 0; // in a row
    Bits m_behind, m_inFront;
    Bits m_placed; // a single row
    std::vector<int> m_order;
};

// Sorts all things of one kind that stand in the scene, each frame.
template <class T>
class ZQ2DSortEntityManager : public Component
{
public:
    // The same things from the back to the front; holds until the next call. Give them in the same order each time, and
    // not in the one that came out: things at the same height would change places in every frame.
    static std::span<T* const> UpdateSorting(std::span<T* const> collected)
    {
        static DepthSorter sorter;
        static std::vector<DepthSorter::Footprint> footprints;
        static std::vector<T*> sorted;
        footprints.clear();
        for (const T* thing : collected) footprints.push_back(thing->GetFootprint());
        sorted.clear();
        for (const int index : sorter.Sort(footprints)) sorted.push_back(collected[index]);
        return sorted;
    }

    void LateUpdate() override
    {
        // The scene is searched only after something has come or gone.
        if (m_changesSeen != ZQ2DSortEntity::Changes())
        {
            m_changesSeen = ZQ2DSortEntity::Changes();
            const std::vector<T*> found = Scene::Current().FindAll<T>();
            m_collected.assign(found.begin(), found.end());
        }
        m_standing.clear();
        for (const Ref<T>& thing : m_collected)
            if (thing) m_standing.push_back(thing);
        int order = 0;
        for (T* thing : UpdateSorting(m_standing)) thing->SetOrder(order++);
    }

private:
    std::vector<Ref<T>> m_collected;
    std::vector<T*> m_standing;
    unsigned m_changesSeen = 0;
};
