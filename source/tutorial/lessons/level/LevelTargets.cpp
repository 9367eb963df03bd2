/*
 * Finds the things in a running level that lessons point at, and the nodes that show them. Lookups
 * start from the level's view, its data or the current scene, and give null when that source or
 * the thing itself is missing. Slots and foods are found by id, then turned into nodes by the
 * ViewOf overloads. Callers must check for null.
 */
#include "tutorial/lessons/level/LevelTargets.h"

#include "engine/base/Format.h"
#include "engine/scene/Scene.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/items/ZQ_FightRightItemGroup.h"

namespace
{
template <class T>
T* Found(T* target, std::string_view errorUnlessFound)
{
    // Logs the miss but still returns null, so the caller decides what follows.
    if (!target) ZQDebug::LogError(errorUnlessFound);
    return target;
}

template <class View>
Node* NodeOf(const View* view)
{
    return view ? &view->GetNode() : nullptr;
}
} // namespace

Node* LevelTargets::InView(const char* path)
{
    const LevelView* view = TheLevel().FightMono();
    return view ? view->GetNode().Find(path) : nullptr;
}

ZQ_DeviceTool* LevelTargets::FindSlot(int device)
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    return Found(run ? run->FindDeviceTool(device) : nullptr, Format("找不到设备{0}", device));
}

ZQ_Food* LevelTargets::FindFood(int food)
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    return Found(run ? run->FindFood(food) : nullptr, Format("找不到食物{0}", food));
}

// Asks without logging, unlike FindFood: a watching step repeats the question while the food is
// still missing, which is no error.
bool LevelTargets::IsThere(int food)
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    return run && run->FindFood(food);
}

ZQ_FightRightItem* LevelTargets::FindProp(Enum_CD0_GConfig_data prop)
{
    const auto* bar = Scene::Current().Find<ZQ_FightRightItemGroup>();
    if (bar)
        for (ZQ_FightRightItem* button : {&bar->Item1(), &bar->Item2(), &bar->Item3(), &bar->Item4()})
            if (button->Item() == prop) return button;
    // Null both when there is no bar and when none of its four buttons holds the prop.
    return nullptr;
}

Node* LevelTargets::ViewOf(const ZQ_DeviceTool& slot) { return NodeOf(slot.ToolObject()); }

// A guest's own node is above the head.
Node* LevelTargets::ViewOf(const ZQ_Customer& customer)
{
    Node* view = NodeOf(customer.CustomerObject());
    Node* middle = view ? view->Find("skeleton/figure/neck") : nullptr;
    // Falls back to the guest's own node when the figure has no such part.
    return middle ? middle : view;
}

Node* LevelTargets::ViewOf(const ZQ_Food& food)
{
    const Node* view = NodeOf(food.FoodObject());
    // The hole goes around the parent of the food's node, so a food whose node has no parent
    // counts as having no view.
    return view ? view->Parent() : nullptr;
}
