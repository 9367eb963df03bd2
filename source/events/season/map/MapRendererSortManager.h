#pragma once

#include "events/season/map/MapRendererEntity.h"

// Orders what stands on a season's map: in every frame each thing gets a depth, the front-most the smallest.
class MapRendererSortManager final : public Component
{
public:
    using Entities = std::vector<Ref<MapRendererEntity>>;

    void UpdateOrder();        // searches for the entities anew, and orders them
    static void SortingOnce(); // the same for the map on screen: after a thing was exchanged

    static Entities UpdateAll_2DSortEntity(const Node& root); // the active entities below it
    static void OnSortEntity(const Entities& entities);

    void LateUpdate() override;

    // asleep
    static void UpdateSorting(); // of the whole scene

private:
    Entities m_SortEntities; // in the order of the tree, so that things at the same height never swap
    unsigned m_changeCount = 0;
    int m_Frame = 0;
};
