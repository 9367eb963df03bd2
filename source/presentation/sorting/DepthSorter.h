#pragma once

#include "presentation/sorting/ZQ2DSortEntity.h"

#include <unordered_set>

// Orders entities from back to front. Each overlapping pair becomes a link in the front one's `group`; cycles among foot
// points are cut; a depth-first walk over the links gives the order. An instance caches its last pass, and repeats it only
// when something has moved.
class DepthSorter
{
public:
    using Entities = std::vector<ZQ2DSortEntity*>;

    const Entities& Order(const Entities& entities); // valid until the next call

    // ---- the steps of a pass

    // Appends `elist` to `sorted`, each entity after those in its group. Groups may hold only members of `elist`.
    static Entities& Sort(const Entities& elist, Entities& sorted);
    static void CheckGroup(ZQ2DSortEntity& item, Entities& sorted, std::vector<bool>& visited); // indexed by `id`

    // Touching edges count.
    static bool Intersects(const Rect& a, const Rect& b) { return a.Touches(b); }
    static bool Intersects(const Rect& a, const EntityBounds& b) { return a.Touches(b.ToRect()); }
    static bool Intersects(const EntityBounds& a, const EntityBounds& b) { return Intersects(a.ToRect(), b); }

    // asleep
    static bool CalculateBoundsIntersection(const ZQ2DSortEntity& e1, const ZQ2DSortEntity& e2);
    // A cycle cutter by distance, for callers that link entities themselves. It walks the links from `item` and cuts each cycle
    // that they close; true if there was one. `dlist` is the current path, and `dData` holds the instance ids on it.
    static bool RemoveDepInGroup(ZQ2DSortEntity& item, Entities& dlist, std::unordered_set<std::uint32_t>& dData);

private:
    bool TakeSnapshot(const Entities& entities);
    void Link();

    Entities m_entities, m_sorted;
    std::vector<ZQ2DSortEntity::Footprint> m_footprints; // of m_entities

    // asleep
    // Cuts the horizontally longest link of the cycle at the end of a path, preferring links between foot points.
    static void RemoveDepList(const Entities& eList);
};
