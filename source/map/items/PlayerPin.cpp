/*
 * Stands the pin on a map item and passes its taps on to that item. StandOn records the target,
 * then places a hidden pin at once or lets a visible one travel with HopToItem. The hop waits for
 * the loading screen to go, and shows the ring only when the pin has arrived.
 */
#include "map/items/PlayerPin.h"

#include "engine/input/TouchArea.h"
#include "engine/scene/Scene.h"
#include "map/items/MapMarkers.h"
#include "ui/binding/Binder.h"
#include "ui/loading/SceneLoading.h"

REGISTER_COMPONENT(PlayerPin);

void PlayerPin::Bind(Binder& b)
{
    b.Node("pin", m_pin);
    b.Node("pin", m_touchNode);
    b.Node("ring", m_ring);
}

void PlayerPin::ConnectTaps() { m_touchNode->SetTouchedCallbackAction({this, &PlayerPin::OnTouched}); }

void PlayerPin::OnTouched()
{
    if (m_item) m_item->SimTouch();
}

void PlayerPin::StandOn(MapTouchAbleGameObject* item)
{
    constexpr float Overlap = 0.09f; // of its tip with the item
    AssignProperty();
    // Read before SetActive changes it, or a first appearance would count as a hop.
    const bool isShown = GetNode().IsActive();
    m_item = item;
    GetNode().SetActive(item != nullptr);
    if (!item) return;

    const TouchArea& area = *item->GetNode().Get<TouchArea>();
    // An area with offset 0.1 and height 1.2 puts the pin at 0.1 + 0.6 - 0.09 = 0.61.
    m_pin->SetAt({0, area.offset.y + area.size.y / 2 - Overlap});
    if (isShown)
        HopToItem();
    else
        GetNode().SetPosition(item->GetNode().Position().xy());
}

Routine PlayerPin::HopToItem()
{
    constexpr float Seconds = 0.6f, Height = 0.7f;
    const Ref<SceneLoading> cover = Scene::Current().Find<SceneLoading>();
    while (cover && cover->IsActive()) co_await NextFrame();
    // The target may have been cleared during the wait.
    if (!m_item) co_return;

    const Vec2 start = GetNode().Position().xy(), way = m_item->GetNode().Position().xy() - start;
    // The added height is 0 at both ends and largest halfway: 4 * 0.7 * 0.5 * 0.5 = 0.7.
    const auto arc = [this, start, way](float part) {
        GetNode().SetPosition(start + way * part + Vec2{0, 4 * Height * part * (1 - part)});
    };
    m_hop.Stop(); // a redrawn map calls it again
    m_ring->SetActive(way == Vec2());
    if (way == Vec2()) co_return;
    m_hop = Tween(*this).Then([arc] { return arc; }, Seconds, Ease::InOutQuad);
    m_hop.OnEnd([this] { m_ring->SetActive(true); });
}
