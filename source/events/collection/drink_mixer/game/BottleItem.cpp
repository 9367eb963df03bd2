/*
 * Makes bottles from the template of their colour and passes taps on them to whoever has set the
 * callback. The board moves them about and blocks their touches while they fly.
 */
#include "events/collection/drink_mixer/game/BottleItem.h"

#include "engine/assets/Assets.h"
#include "engine/base/Format.h"
#include "engine/scene/Template.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/core/ZQDebug.h"
#include "framework/scene/ZQAnimatorExt.h"

// Nothing else here sets the colour, so a bottle has the one its template gives it.
void BottleItem::Describe(Description<BottleItem>& is) { is.Field("color", &BottleItem::m_color); }
REGISTER_COMPONENT(BottleItem);

void BottleItem::Bind(Binder& b)
{
    b.Node("", m_animator);
    b.Node("btn", m_button);
    b.Button("btn", this, &BottleItem::OnItemTouched, {.quick = true, .aimed = true});
    for (const char* state :
         {"bottle_shake", "bottle_correct", "bottle_broken", "bottle_in", "bottle_in_complete", "bottle_water"})
        b.Animation("", state);
}

BottleItem* BottleItem::New(Color color, Node& parent)
{
    // The colour's number names the template: green is 104.prefab.
    const std::string address =
        Format("Assets/Duviriz/Act_DrinkMixer/map/Prefab/bottles/{0}.prefab", static_cast<int>(color));
    const auto bottle = Assets::LoadTemplate(address);
    if (bottle) return bottle->Instantiate(&parent).Get<BottleItem>();
    ZQDebug::LogError("PlaceBottle 资源加载失败=====>" + address);
    return nullptr;
}

void BottleItem::SetFlying(bool isFlying)
{
    SetTouchEnable(!isFlying);
    GetNode().GetOrAdd<CanvasGroup>().catchesTouches = !isFlying; // or it would take taps on those that it flies over
}

void BottleItem::OnItemTouched()
{
    // A simulated touch comes here past the button, so SetTouchEnable doesn't stop it.
    m_touched(this);
    ZQDebug::Log("BottleItem touched------>");
}

// The name is taken by value, as the coroutine may outlive the caller's string.
Task<> BottleItem::PlayAnimation(std::string state)
{
    co_await ZQAnimatorExt::PlayUntilSeen(*m_animator, std::move(state));
}
