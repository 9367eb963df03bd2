/*
 * Shows one place of the season by loading the prefab that fits its recorded state as a child of
 * its node, and plays the changes between such looks. Init finds the type id and the record first,
 * and the transitions and the price tag then work by that id. Show swaps the displayed child and
 * refreshes the references to its mask and animator, which the transitions rely on. A tap on the
 * tag comes back through OnDecorationFixEvent to the callback that was given to Init.
 */
#include "events/season/slots/KitchenDecorationItem.h"

#include "engine/base/Format.h"
#include "events/season/decoration/DecorationManager.h"
#include "events/season/map/MapRendererSortManager.h"
#include "events/season/map/SeasonActivityCamera.h"
#include "events/season/slots/FixNode.h"
#include "events/season/slots/KitchenCleanMaskItem.h"
#include "events/season/slots/SlotAnimation.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Guarded.h"
#include "framework/core/ZQDebug.h"
#include "framework/scene/ZQGameObjectExtensions.h"
#include "framework/scene/ZQGameUtil.h"
#include "presentation/camera/ZQCamera2DFit.h"

REGISTER_COMPONENT(KitchenDecorationItem);

// ---- what it shows

Task<> KitchenDecorationItem::Init(std::string activityName, FixEvent onFixEvent)
{
    DecorationManager& decorations = DecorationManager::Instance();
    const std::string& typeName = GetNode().Name();
    _activityName = std::move(activityName);
    _onFixEvent = std::move(onFixEvent);
    _decorationTypeID = decorations.GetDecorationTypeIDByName(typeName, _activityName);
    if (_decorationTypeID == 0)
    {
        ZQDebug::LogError("没有对应的装饰类别id------>decorationTypeName:" + typeName);
        co_return;
    }
    const DecoData record = decorations.GetDecorationRecord(_activityName, _decorationTypeID);
    const int bareAsset = DecorationConfig::CleaningTaskOf(_decorationTypeID); // it is named like the task
    // A place that isn't cleaned shows the cleaning task's asset and stays unfinished, with
    // _decorationID left at 0. Once cleaned but not furnished, it shows the same asset, but in its
    // finished state.
    if (!record.cleaned) co_return co_await Show(bareAsset);
    co_await Show(record.decorationID != 0 ? record.decorationID : bareAsset);
    _decorationID = record.decorationID;
    ShowCompleteStatus();
    ZQDebug::Log(Format("InitMapKitchen:{0}", _decorationID));
}

std::string KitchenDecorationItem::AddressOf(int asset) const
{
    // The node's name is both a folder here and the key of the type lookup in Init, so renaming a
    // node breaks both. For a node "carousel", asset 12 is ".../decoration/carousel/12.prefab".
    return Format("Assets/Duviriz/Act_Season/map/Prefab/{0}/decoration/{1}/{2}.prefab", _activityName, GetNode().Name(),
                  asset);
}

// The old look goes only once the new one is there.
Task<> KitchenDecorationItem::Show(int asset)
{
    const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(AddressOf(asset));
    ClearDecorationItems();
    if (!prefab) co_return;
    m_displayed = &prefab->Instantiate(&GetNode());
    m_displayed->SetName(std::to_string(asset) + "(Clone)");
    UpdateComponents();
}

// The price tag is a child of the same node, so its name is passed along: UpdateFixNode and
// HideFixNode still look for it after the look has changed.
void KitchenDecorationItem::ClearDecorationItems() { ZQGameObjectExtensions::RemoveChildren(GetNode(), FixNodeName); }

void KitchenDecorationItem::UpdateComponents()
{
    _cleanMaskItem = m_displayed->GetBelow<KitchenCleanMaskItem>(Node::Which::All);
    if (_cleanMaskItem) _cleanMaskItem->GetNode().SetActive(false);
    // Only a direct child "ani" counts here. A look without one leaves null, and FindAnimator then
    // searches deeper.
    const Node* ani = m_displayed->Child("ani");
    _animator = ani ? ani->Get<Animator>() : nullptr;
}

Animator* KitchenDecorationItem::FindAnimator()
{
    // The find is kept in _animator, which Clean and PlayTransition read directly.
    if (!_animator && m_displayed) _animator = m_displayed->GetBelow<Animator>(Node::Which::All);
    return _animator;
}

void KitchenDecorationItem::ShowCompleteStatus()
{
    if (Animator* animator = FindAnimator()) animator->SetBool(ANI_ID_COMPLETE, true);
}

void KitchenDecorationItem::ShowDefaultStatus()
{
    if (Animator* animator = FindAnimator()) animator->SetBool(ANI_ID_COMPLETE, false);
}

// ---- the transitions

Task<> KitchenDecorationItem::Clean()
{
    DecorationManager& decorations = DecorationManager::Instance();
    // The record is written before anything plays, so leaving midway doesn't lose the cleaning.
    if (!decorations.GetDecorationRecord(_activityName, _decorationTypeID).cleaned)
        decorations.CleanDecoration(_activityName, _decorationTypeID);

    const bool isFinished = _animator && _animator->GetBool(ANI_ID_COMPLETE);
    // The mask is started before the transition and awaited after it, so the two overlap and the
    // method ends with the longer one.
    Task<> mask = PlayMask();
    if (!isFinished) co_await PlayTransition();
    co_await Guarded(std::move(mask));
}

Task<> KitchenDecorationItem::ChangeDecoration(int decorationID, Transition how)
{
    DecorationManager& decorations = DecorationManager::Instance();
    if (decorations.GetDecorationRecord(_activityName, _decorationTypeID).decorationID != decorationID)
        decorations.UpdateDecorationRecord(_activityName, _decorationTypeID, decorationID);
    // The field changes before the load, and std::exchange hands back the old id. Going from 0 to
    // 12 loads asset 12; a second call with 12 loads nothing and only replays the transition.
    if (std::exchange(_decorationID, decorationID) != decorationID) co_await Show(decorationID);
    MapRendererSortManager::SortingOnce();

    // This has to follow Show, which replaces _cleanMaskItem; earlier, the mask of the old look
    // would play.
    Task<> mask = PlayMask();
    // The flag is taken back first, so that the change starts from the unfinished look. It also
    // lets FindAnimator fill _animator for PlayTransition.
    ShowDefaultStatus();
    if (how == Transition::Animated)
        co_await PlayTransition();
    else
        ShowCompleteStatus();
    co_await Guarded(std::move(mask));
}

Task<> KitchenDecorationItem::PlayTransition()
{
    co_await PlaySlotTransition(_animator);
    // Set even when there was nothing to play, so the place ends up looking finished either way.
    ShowCompleteStatus();
}

Task<> KitchenDecorationItem::PlayMask()
{
    if (_cleanMaskItem) co_await _cleanMaskItem->ShowCleanMaskAnimation();
}

// ---- the price tag

void KitchenDecorationItem::UpdateFixNode(const std::vector<const DecorationConfig*>& offered)
{
    Node* tag = GetNode().Child(FixNodeName);
    if (!tag) return;
    // The first offered task of this place's type wins; without one the tag is hidden.
    const auto task = std::ranges::find(offered, _decorationTypeID, &DecorationConfig::decorateTypeID);
    tag->SetActive(task != offered.end());
    if (task == offered.end()) return;
    if (!_fixNode) _fixNode = tag->Get<FixNode>();
    if (_fixNode) _fixNode->SetData(**task, {this, &KitchenDecorationItem::OnDecorationFixEvent});
}

void KitchenDecorationItem::HideFixNode()
{
    if (Node* tag = GetNode().Child(FixNodeName)) tag->SetActive(false);
}

Vec2 KitchenDecorationItem::GetFixNodePosition() const
{
    const Node* tag = GetNode().Child(FixNodeName);
    return (tag ? *tag : GetNode()).Position().xy();
}

void KitchenDecorationItem::OnDecorationFixEvent(const DecorationConfig& task)
{
    // Hidden before the callback runs, so that a tag which the callback shows again stays visible.
    HideFixNode();
    _onFixEvent(*this, task);
}

// ---- the camera

// What a camera would show that is as near as the slot allows.
static Vec2 HalfView(const Rect& slot, SeasonActivityCameraController& camera)
{
    constexpr float Least = 0.7f, Most = 2.2f; // times the usual view
    const float usual = camera.GetZQCamera2DFit()->DefaultCameraOrthographicSize();
    // Half the height of the view. A quarter of the slot's width fits the width exactly at an
    // aspect of 2. With a slot of 12 by 4 and a usual size of 5, max(3, 2) is 3, which is raised
    // to 3.5; at aspect 2 the result is (7, 3.5).
    const float height = std::clamp(std::max(slot.Width() / 4, slot.Height() / 2), Least * usual, Most * usual);
    return {height * camera.CachedCamera()->Aspect(), height};
}

// The camera stays where it is for a slot at the map's edge, which can't be brought to the middle.
Task<bool> KitchenDecorationItem::ZoomToFit()
{
    constexpr float GlideTime = 0.5f;
    SeasonActivityCameraController* camera = SeasonActivityCameraController::Instance();
    // False means only that there is no camera or nothing displayed; a slot that the camera
    // doesn't glide to still gives true.
    if (!camera || !m_displayed) co_return false;
    const Rect bounds = ZQGameUtil::GetBoundsOfObject(*m_displayed);
    const Vec2 place = m_displayed->Position().xy(), view = HalfView(bounds, *camera);
    Rect map;
    // The action writes the limits into `map`. Sideways the whole view must fit: with limits of
    // -20 and 20 and a half view of 7, a slot at x 12 passes (19), one at 14 doesn't (21).
    camera->GetUpdateBoundsAction()(map);
    if (map.min.x < place.x - view.x && place.x + view.x < map.max.x && map.min.y < place.y + view.y &&
        place.y - view.y < map.max.y)
        co_await camera->MoveToLocation(bounds.Center(), GlideTime);
    co_return true;
}
