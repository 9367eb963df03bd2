#pragma once

#include "engine/scene/Scene.h"
#include "framework/core/Singletons.h"
#include "presentation/sorting/DepthSorter.h"

// Depth-sorts the entities of one class. As a component, it sorts those of the whole scene in every frame.
template <class T>
class ZQ2DSortEntityManager : public Component, public DepthSorter
{
public:
    // Orders the list from back to front, in place. Pass the entities in the same order in each frame, not in the order
    // that came out: two at the same height would swap every time.
    static std::vector<T*>& UpdateSorting(std::vector<T*>& list)
    {
        State& state = Singletons::The<State>();
        state.input.assign(list.begin(), list.end());
        list.clear();
        for (ZQ2DSortEntity* entity : state.sorter.Order(state.input)) list.push_back(static_cast<T*>(entity));
        return list;
    }

    // Orders all active entities of the scene, and gives each its position as its sorting order.
    static void UpdateSorting()
    {
        State& state = Singletons::The<State>();
        // The scene is searched only after an entity has come or gone.
        if (std::exchange(state.changeCount, ZQ2DSortEntity::ChangeCount()) != ZQ2DSortEntity::ChangeCount())
        {
            const std::vector<T*> found = GetComponentsInScene();
            state.inScene.assign(found.begin(), found.end());
        }
        state.input.clear();
        for (const Ref<T>& entity : state.inScene)
            if (entity) state.input.push_back(entity.Get());
        int order = 0;
        for (ZQ2DSortEntity* entity : state.sorter.Order(state.input)) entity->SetOrder(order++);
    }

    static std::vector<T*> GetComponentsInScene(Node::Which which = Node::Which::Active)
    {
        return Scene::Current().FindAll<T>(which);
    }

    void LateUpdate() override { UpdateSorting(); }

private:
    struct State
    {
        DepthSorter sorter;
        Entities input;
        std::vector<Ref<T>> inScene;
        unsigned changeCount = 0; // at the last search
    };
};
