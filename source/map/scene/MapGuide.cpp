#include "map/scene/MapGuide.h"

#include "config/Enum_CD2_1_Guide_gt.h"
#include "map/scene/MapSceneHooks.h"
#include "player/stores/GUserGuideData.h"
#include "popups/currency/CurrencyHooks.h"

bool MapGuide::IsPending(Enum_CD2_1_Guide_gt guide)
{
    return MapSceneHooks::areLessonsOn() && !GUserGuideData::Instance().HasGuideComplete(static_cast<int>(guide));
}

Task<bool> MapGuide::Show(Enum_CD2_1_Guide_gt guide, Node* target, std::optional<Enum_CD2_1_Guide_gt> lastStep)
{
    const Completion<bool> done;
    if (!target || !IsPending(lastStep.value_or(guide)) ||
        !CurrencyHooks::showGuide(static_cast<int>(guide), *target, [done](bool isDone) { done.Set(isDone); }))
        co_return false;
    co_return co_await done;
}
