/*
 * Sorts 2D entities so that each comes after those behind it, as far as cycles allow. Order
 * returns the old result if neither the entities nor their footprints have changed. Otherwise Link
 * fills each entity's group with the overlapping entities behind it, and Sort numbers them, cuts
 * cycles of three and walks the groups depth first. Ids and groups live in the entities
 * themselves, and every pass that sorts overwrites them.
 */
#include "presentation/sorting/DepthSorter.h"

#include <algorithm>

namespace
{
bool IsFootPoint(const ZQ2DSortEntity& entity) { return entity.SortType == ZQ2DSortEntity_Type::SinglePoint; }

// A set of entity ids for each entity id.
class IdSets
{
public:
    // Ids run from 0 to highestId. With highestId 64 there are 65 sets of two words each, and id
    // 64 is bit 0 of the second word.
    explicit IdSets(std::size_t highestId) : m_words(highestId / WordBits + 1), m_bits((highestId + 1) * m_words) {}

    void Add(std::size_t set, std::size_t id)
    {
        m_bits[set * m_words + id / WordBits] |= std::uint64_t{1} << id % WordBits;
    }
    bool SharesAny(std::size_t set, const IdSets& others, std::size_t otherSet) const
    {
        std::uint64_t shared = 0;
        for (std::size_t i = 0; i < m_words; i++)
            shared |= m_bits[set * m_words + i] & others.m_bits[otherSet * m_words + i];
        return shared != 0;
    }

private:
    static constexpr std::size_t WordBits = 64;
    std::size_t m_words;
    std::vector<std::uint64_t> m_bits;
};

// Cuts every link between two foot points that is part of a cycle of three. Points at the same height are all behind each
// other, so three or more of them lose their links and keep their input order.
void CutTriangles(const DepthSorter::Entities& entities)
{
    IdSets behind(entities.size()), inFront(entities.size());
    for (const ZQ2DSortEntity* entity : entities)
        for (const ZQ2DSortEntity* member : entity->group)
        {
            behind.Add(entity->id, member->id);
            inFront.Add(member->id, entity->id);
        }
    for (ZQ2DSortEntity* entity : entities)
        if (IsFootPoint(*entity))
            std::erase_if(entity->group, [&](const ZQ2DSortEntity* member) {
                // The link is in a cycle if some third entity, of whatever type, is behind the
                // member and also in front of this one. With 1 before 2, 2 before 3 and 3 before
                // 1, the link from 1 to 2 goes because of 3.
                return IsFootPoint(*member) && inFront.SharesAny(entity->id, behind, member->id);
            });
}
} // namespace

const DepthSorter::Entities& DepthSorter::Order(const Entities& entities)
{
    if (!TakeSnapshot(entities)) return m_sorted;
    Link();
    m_sorted.clear();
    return Sort(m_entities, m_sorted);
}

// False if the entities and their footprints are those of the last pass.
bool DepthSorter::TakeSnapshot(const Entities& entities)
{
    bool hasChanged = entities != m_entities;
    m_entities = entities;
    m_footprints.resize(entities.size());
    for (std::size_t i = 0; i < entities.size(); i++)
    {
        entities[i]->SetUpdateStart();
        const ZQ2DSortEntity::Footprint& footprint = entities[i]->GetFootprint();
        // No short circuit here: the exchange has to store every footprint, even when a change is
        // already known.
        hasChanged |= std::exchange(m_footprints[i], footprint) != footprint;
    }
    return hasChanged;
}

void DepthSorter::Link()
{
    Entities behind(m_entities.size());
    for (std::size_t front = 0; front < m_entities.size(); front++)
    {
        // The outcome of a comparison is unpredictable, so the loop counts instead of branching.
        const ZQ2DSortEntity::Footprint footprint = m_footprints[front];
        std::size_t count = 0;
        for (std::size_t i = 0; i < m_entities.size(); i++)
        {
            // Written in any case, and overwritten by the next candidate unless count moves on. As
            // count can't exceed i, the buffer is large enough.
            behind[count] = m_entities[i];
            const bool overlaps = m_footprints[i].bounds.Touches(footprint.bounds);
            const bool isBehind = m_footprints[i].IsBehind(footprint);
            count += (i != front) & overlaps & isBehind;
        }
        m_entities[front]->group.assign(behind.data(), behind.data() + count);
    }
}

bool DepthSorter::CalculateBoundsIntersection(const ZQ2DSortEntity& e1, const ZQ2DSortEntity& e2)
{
    return Intersects(e1.GetFootprint().bounds, e2.GetFootprint().bounds);
}

DepthSorter::Entities& DepthSorter::Sort(const Entities& elist, Entities& sorted)
{
    int id = 0;
    for (ZQ2DSortEntity* entity : elist) entity->id = ++id;
    CutTriangles(elist);
    std::vector<bool> visited(elist.size() + 1);
    for (ZQ2DSortEntity* entity : elist) CheckGroup(*entity, sorted, visited);
    return sorted;
}

void DepthSorter::CheckGroup(ZQ2DSortEntity& item, Entities& sorted, std::vector<bool>& visited)
{
    if (visited[item.id]) return;
    // Marked before the descent, so that a remaining cycle doesn't recurse forever: if 1 and 2 are
    // each behind the other and 1 comes first, the result is 2, 1.
    visited[item.id] = true;
    for (ZQ2DSortEntity* member : item.group)
        if (!visited[member->id]) CheckGroup(*member, sorted, visited);
    sorted.push_back(&item);
}

// ---- the cycle cutter

bool DepthSorter::RemoveDepInGroup(ZQ2DSortEntity& item, Entities& dlist, std::unordered_set<std::uint32_t>& dData)
{
    // dlist is the path from the first item down to this one, and dData holds the ids on it. An id
    // that is already there closes a cycle, and the path then ends with an item it already
    // contains.
    dlist.push_back(&item);
    bool hasCycle = !dData.insert(item.InstanceId()).second;
    if (hasCycle)
        RemoveDepList(dlist);
    else
    {
        for (ZQ2DSortEntity* member : Entities(item.group)) // a copy, because a cut changes the group
            hasCycle |= RemoveDepInGroup(*member, dlist, dData);
        dData.erase(item.InstanceId());
    }
    dlist.pop_back();
    return hasCycle;
}

void DepthSorter::RemoveDepList(const Entities& eList)
{
    if (eList.size() < 2) return;
    // Finds where the cycle begins. For the path 1, 2, 3, 4, 2 the start is index 1, so the link
    // from 1 to 2, which only leads into the cycle, can't be cut.
    std::size_t start = eList.size() - 2;
    while (start > 0 && eList[start] != eList.back()) start--;

    const auto rank = [&eList](std::size_t link) {
        const ZQ2DSortEntity &front = *eList[link], &behind = *eList[link + 1];
        return std::pair(IsFootPoint(front) && IsFootPoint(behind),
                         std::abs(front.CenterPoint().x - behind.CenterPoint().x));
    };
    std::size_t cut = start;
    // Links between two foot points rank above all others, then the widest horizontal distance
    // decides; a tie keeps the earlier link.
    for (std::size_t link = start + 1; link + 1 < eList.size(); link++)
        if (rank(link) > rank(cut)) cut = link;
    std::erase(eList[cut]->group, eList[cut + 1]);
}
