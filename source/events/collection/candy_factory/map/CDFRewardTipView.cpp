/*
 * Shows a bubble about a reward until a timer, a touch or a caller hides it. Both ShowTips end in
 * Unfold, which keeps the callback and restarts the animation and the timer. The one without a
 * position also moves the node out of its clipping parent and takes the map's touch callback;
 * RemoveTips undoes both.
 */
#include "events/collection/candy_factory/map/CDFRewardTipView.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/animation/Animator.h"
#include "engine/ui/CanvasGroup.h"
#include "events/collection/candy_factory/CDFRewardConfig.h"
#include "player/rewards/CommomRewardData.h"
#include "presentation/camera/ZQCameraController.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(CDFRewardTipView);

bool CDFRewardTipView::IsFor(const CDFRewardConfig& milestone)
{
    return milestone.GetRewardData().PropsDictionary.Count(Props::Item::DoubleScoreSeconds) > 0;
}

void CDFRewardTipView::Bind(Binder& b)
{
    b.Node("tips", m_tips);
    b.Node("tips/ani", _animator);
    b.Animation("tips/ani", "GiftTips_default");
}

void CDFRewardTipView::ShowTips(Vec2 position, Action<> dismissCallback)
{
    GetNode().SetActive(true);
    m_tips->SetPosition(position);
    Unfold(std::move(dismissCallback));
}

void CDFRewardTipView::ShowTips(Action<> dismissCallback)
{
    GetNode().SetActive(true);
    LeaveStrip();
    if (ZQCameraController* map = ZQCameraController::Instance())
    {
        map->TouchDownCallback = {this, &CDFRewardTipView::RemoveTips};
        m_listensToMap = true;
    }
    Unfold(std::move(dismissCallback));
}

// The strip of icons would clip it.
void CDFRewardTipView::LeaveStrip()
{
    // Climbs to the nearest mask and settles two levels above it. If there is no mask or too few
    // parents, the bubble stays put and m_isAway remains false.
    Node* mask = GetNode().Parent();
    while (mask && !mask->Get<RectMask>()) mask = mask->Parent();
    if (!mask || !mask->Parent() || !mask->Parent()->Parent()) return;
    m_home = GetNode().Parent();
    m_isAway = true;
    GetNode().SetParent(mask->Parent()->Parent(), Node::Keep::WorldPlace);
}

void CDFRewardTipView::Unfold(Action<> dismissCallback)
{
    _dismissCallback = std::move(dismissCallback);
    _animator->Play("GiftTips_default", 0); // leads on to its entrance
    // An earlier countdown would otherwise hide the new bubble too soon: shown again after 3
    // seconds, it would vanish 2 seconds later.
    m_timer.End();
    m_timer = HideLater();
}

Routine CDFRewardTipView::HideLater()
{
    constexpr int TimeToRead = 5;
    co_await Seconds(TimeToRead);
    RemoveTips();
}

void CDFRewardTipView::RemoveTips()
{
    // A second call finds the node inactive, so the callback is not run twice.
    if (!GetNode().IsActive()) return;
    IgnoreMap();
    GetNode().SetActive(false);
    // Emptied before it runs, so a callback that shows the bubble again keeps its new one.
    std::exchange(_dismissCallback, {})();
    if (!m_isAway) return;
    m_isAway = false;
    if (m_home)
        GetNode().SetParent(m_home, Node::Keep::WorldPlace);
    else
        GetNode().Destroy(); // its icon was replaced
}

void CDFRewardTipView::Destroyed() { IgnoreMap(); }

void CDFRewardTipView::IgnoreMap()
{
    ZQCameraController* map = ZQCameraController::Instance();
    // Clears the map's callback only if this bubble had set it.
    if (std::exchange(m_listensToMap, false) && map) map->TouchDownCallback = {};
}
