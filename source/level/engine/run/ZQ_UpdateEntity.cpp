/*
 * Collects the entities below the node once, in Started, and passes each frame on to them; an
 * entity added later is not picked up, and empty references are skipped.
 */
#include "level/engine/run/ZQ_UpdateEntity.h"

#include "engine/scene/ComponentClass.h"

REGISTER_COMPONENT(ZQ_UpdateEntityManager);

void ZQ_UpdateEntityManager::Started()
{
    const std::vector<ZQ_UpdateEntity*> entities = GetNode().AllBelow<ZQ_UpdateEntity>(Node::Which::All);
    m_UpdateEntityList.assign(entities.begin(), entities.end());
    for (ZQ_UpdateEntity* entity : m_UpdateEntityList)
        if (entity) entity->Init();
}

void ZQ_UpdateEntityManager::Update()
{
    for (ZQ_UpdateEntity* entity : m_UpdateEntityList)
        if (entity) entity->OnUpdate();
}
