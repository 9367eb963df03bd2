// The lessons that point at the map.

#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/drawing/Camera.h"
#include "engine/scene/Scene.h"
#include "map/chooser/WorldChoosePage.h"
#include "map/hub/HubHooks.h"
#include "map/hub/MapMainUI.h"
#include "map/items/MapLevelItem.h"
#include "map/items/MapMarkers.h"
#include "map/items/MapStageGiftBox.h"
#include "map/progress/MapDataManager.h"
#include "map/scene/GameMapScene.h"
#include "map/scene/MapGuide.h"
#include "presentation/input/GlobalEventInterrupter.h"

namespace
{
using Guide = Enum_CD2_1_Guide_gt;
// At this level the lesson that leads to the level's button becomes due as soon as the level has
// its first star.
constexpr int FirstLevelWithASecondStarKey = 11;

Node* HudNode(std::string_view path)
{
    const MapMainUI* hud = MapMainUI::Instance();
    return hud ? hud->GetNode().Find(path) : nullptr;
}
} // namespace

// The order of the checks is the priority: the first lesson that is pending and whose condition
// holds wins, so one call never yields two. Outside world 1, or before a world is set, nothing is
// due.
GameMapScene::Lesson GameMapScene::FindDueLesson() const
{
    const MapWorldConfig* world = m_currentWorldConfig;
    if (!world || world->world_id != 1) return Lesson::None;
    const MapDataManager& map = MapDataManager::Instance();
    const MapStageConfig* stage = world->GetAwardUnobtainedStage();
    using MapGuide::IsPending;

    if (IsPending(Guide::WorldButton) && world->IsAllStageAwardObtained() && world->IsWorldComplete())
        return Lesson::WorldButton;
    // The comparison is exact: the lesson is due while the keys held equal what the box of stage 1
    // asks for, not before and not once there are more.
    if (IsPending(Guide::TapMapChest) && stage && stage->id == 1 && world->GetCurrentKeyCount() == stage->key_count)
        return Lesson::FirstBox;
    if (IsPending(Guide::Level11Button) && map.GetLevelStarNum(1, 1, FirstLevelWithASecondStarKey) > 0)
        return Lesson::Level11;
    if (IsPending(Guide::FirstPinkLevel) && PinkLevelOfLesson()) return Lesson::FirstPinkLevel;
    // The lesson begins with TapAvatar.
    if (IsPending(Guide::AvatarIntro) && map.GetLevelStarNum(1, 2, 15) > 0) return Lesson::Avatar;
    return Lesson::None;
}

// Reads m_currentWorldConfig without a check. FindDueLesson comes here only after its own null
// check, and ShowUserGuide only when that has returned this lesson. Null when the world has no
// second kitchen or that kitchen has no pink level.
const MapLevelConfig* GameMapScene::PinkLevelOfLesson() const
{
    const MapKitchenConfig* second = m_currentWorldConfig->GetKitchenCfg(2);
    return second ? second->GetPinkLevel() : nullptr;
}

bool GameMapScene::ExistUserGuide() const { return FindDueLesson() != Lesson::None; }

// Finds the lesson anew instead of taking it from ExistUserGuide, and teaches one per call.
Task<> GameMapScene::ShowUserGuide()
{
    switch (FindDueLesson())
    {
    case Lesson::None: break;
    case Lesson::WorldButton: co_await TeachWorldButton(); break;
    case Lesson::FirstBox:
        if (MapStageGiftBox* box = m_stageGiftBox)
            co_await TeachTap(Guide::TapMapChest, box->GetNode(), {box, &MapStageGiftBox::OnItemTouched});
        break;
    case Lesson::Level11:
        co_await TeachLevel(Guide::Level11Button, GetMapLevelItemByLv(FirstLevelWithASecondStarKey));
        break;
    case Lesson::FirstPinkLevel: co_await TeachLevel(Guide::FirstPinkLevel, ItemOf(PinkLevelOfLesson())); break;
    case Lesson::Avatar:
        // Shows the step TapAvatar, but whether it is still wanted depends on AvatarIntro, the
        // last step. A player who left halfway therefore gets the tap again.
        if (co_await MapGuide::Show(Guide::TapAvatar, HudNode("content/Avatar"), Guide::AvatarIntro))
            HubHooks::openAvatar();
        break;
    }
}

Task<bool> GameMapScene::TeachWorldButton()
{
    // Without a button the target is null, which makes MapGuide::Show return false, and the
    // chooser stays closed.
    const auto* button = Scene::Current().Find<ButtonToChoosePage>();
    if (!co_await MapGuide::Show(Guide::WorldButton, button ? &button->GetNode() : nullptr)) co_return false;
    WorldChoosePage::Show();
    co_return true;
}

Task<> GameMapScene::TeachLevel(Guide guide, MapLevelItem* item)
{
    if (!item) co_return;
    // Held as a Ref because the map may drop the item during the frame that is awaited below; the
    // check after the block relies on it.
    const Ref<Node> target = &item->GetNode();
    {
        // Taps are blocked only inside this scope. It has to end before TeachTap, which waits for
        // the player's own tap.
        const InputBlock block;
        AdjustCameraPosition(target->Position().xy());
        co_await EndOfFrame();
    }
    if (target) co_await TeachTap(guide, *target, {item, &MapLevelItem::OnItemTouched});
}

// The lesson's overlay takes the player's tap, so it is passed on afterwards.
Task<> GameMapScene::TeachTap(Guide guide, const Node& target, Action<> tap)
{
    const Ref<Node> reference = &CreateReferenceUINode(target);
    const bool wasShown = co_await MapGuide::Show(guide, reference);
    if (reference) reference->Destroy();
    if (wasShown) tap();
}

Node& GameMapScene::CreateReferenceUINode(const Node& worldNode) { return MapGuide::StandIn(worldNode, HudNode("")); }
