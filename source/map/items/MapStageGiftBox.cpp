/*
 * Shows a stage's collected keys against its key_count and gives the stage to a callback when the
 * full box is tapped. SetData stores the stage, the count and the callback, activates the node and
 * redraws it. A tap on a box that isn't full only opens a dialog with the two counts.
 */
#include "map/items/MapStageGiftBox.h"

#include "engine/animation/Animator.h"
#include "engine/base/Format.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/ui/Text.h"
#include "framework/core/ZQDebug.h"
#include "map/items/MapMarkers.h"
#include "map/progress/MapStageConfig.h"
#include "map/unlock/StageGiftBoxDialog.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(MapStageGiftBox);

void MapStageGiftBox::Bind(Binder& b)
{
    b.Node("", m_touchNode);
    b.Node("", m_animator);
    b.Node("number", m_text);
    b.Node("icon", m_icon);
    b.Node("icon", m_iconAnimator);
    b.Node("shine", m_shine);
    b.Node("hand", m_handAnimationNode);
    b.Node("key_bg/key", m_keyTransform);
    b.Animation("", KeyLands);
}

void MapStageGiftBox::ConnectTaps() { m_touchNode->SetTouchedCallbackAction({this, &MapStageGiftBox::OnItemTouched}); }

const Sprite* MapStageGiftBox::GetGiftBoxSprite() const { return m_icon->GetSprite(); }

// Reads the config without a check, so callers test m_stageConfig first. With a key_count of 10, 9
// keys aren't enough, while 10 or more are.
bool MapStageGiftBox::IsFull() const { return m_currentStageObtainedCount >= m_stageConfig->key_count; }

void MapStageGiftBox::SetData(const MapStageConfig& stageCfg, int currentStageObtainedCount,
                              UnlockAction unlockCallback)
{
    m_stageConfig = &stageCfg;
    m_currentStageObtainedCount = currentStageObtainedCount;
    m_unlockAction = std::move(unlockCallback);
    // Needed for the next stage, since a tap on the full box hides the node.
    GetNode().SetActive(true);
    UpdateView();
}

void MapStageGiftBox::UpdateView()
{
    AssignProperty();
    if (!m_stageConfig) return;
    const bool hasLesson = m_stageConfig->world_id == 1 && m_stageConfig->id == 1; // which brings its own hand
    m_text->SetText(Format("{0}/{1}", m_currentStageObtainedCount, m_stageConfig->key_count));
    m_iconAnimator->SetBool(ID_ANI_SHAKE, IsFull());
    m_shine->SetActive(IsFull());
    m_handAnimationNode->SetActive(IsFull() && !hasLesson);
}

void MapStageGiftBox::ShowKeyLanding() { m_animator->Play(KeyLands, 0); }

void MapStageGiftBox::OnItemTouched()
{
    if (!m_stageConfig) return;
    ZQDebug::Log(Format("MapLevelItem touched------>stage id :{0}", m_stageConfig->id));
    if (!IsFull())
    {
        StageGiftBoxDialog::Show(m_currentStageObtainedCount, m_stageConfig->key_count);
        return;
    }
    GetNode().SetActive(false); // first, because the callback may put it up for the next stage
    // The action is moved out before it runs, so a SetData call from inside it can store the next
    // action without replacing the one that is running.
    std::exchange(m_unlockAction, {})(*m_stageConfig);
}
