/*
 * Gives the entities on a season's map their depths in every frame. The list of entities is kept
 * between frames, and the tree is searched again when ZQ2DSortEntity's change count has moved.
 * Sorting works on a scratch list, so the kept list holds its order.
 */
#include "events/season/map/MapRendererSortManager.h"

#include "presentation/sorting/ZQ2DSortEntityManager.h"

REGISTER_COMPONENT(MapRendererSortManager);

namespace
{
// The list that is being sorted. It keeps its memory from frame to frame.
struct SortedEntities : std::vector<MapRendererEntity*>
{
};
} // namespace

MapRendererSortManager::Entities MapRendererSortManager::UpdateAll_2DSortEntity(const Node& root)
{
    const std::vector<MapRendererEntity*> found = root.AllBelow<MapRendererEntity>();
    return {found.begin(), found.end()};
}

void MapRendererSortManager::OnSortEntity(const Entities& entities)
{
    constexpr float FrontDepth = 500, DepthStep = 10;
    // One buffer shared by all calls, so it must be emptied before it is filled.
    SortedEntities& sorted = Singletons::The<SortedEntities>();
    sorted.clear();
    for (const Ref<MapRendererEntity>& entity : entities)
        if (entity) sorted.push_back(entity);
    ZQ2DSortEntityManager<MapRendererEntity>::UpdateSorting(sorted);

    float depth = FrontDepth;
    // Runs from the back of the sorted list: for a, b, c it gives c 500, b 510 and a 520. The step
    // of 10 leaves room for a linked thing with an offset of 5 between two neighbours.
    for (MapRendererEntity* entity : std::views::reverse(sorted))
    {
        entity->SetDepth(depth);
        depth += DepthStep;
    }
}

void MapRendererSortManager::UpdateOrder()
{
    // Noted before the search, so a change that comes during it is still seen as new later on.
    m_changeCount = ZQ2DSortEntity::ChangeCount();
    m_SortEntities = UpdateAll_2DSortEntity(GetNode());
    OnSortEntity(m_SortEntities);
}

void MapRendererSortManager::SortingOnce()
{
    // Does nothing in a scene without such a map.
    if (auto* manager = Scene::Current().Find<MapRendererSortManager>()) manager->UpdateOrder();
}

void MapRendererSortManager::LateUpdate()
{
    constexpr int FramesBetweenSearches = 5;
    // The count is compared in every fifth frame, so a new entity may wait a few frames for its
    // depth. SortingOnce is there for those who can't wait. In the other frames the known entities
    // are still sorted, as they may have moved.
    if (m_Frame++ % FramesBetweenSearches == 0 && m_changeCount != ZQ2DSortEntity::ChangeCount()) return UpdateOrder();
    OnSortEntity(m_SortEntities);
}
