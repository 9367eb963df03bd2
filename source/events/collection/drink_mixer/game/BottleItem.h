#pragma once

#include "engine/animation/Animator.h"
#include "events/collection/drink_mixer/DrinkMixerConfig.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"

// A bottle: on the table, in a slot, or on its way.
class BottleItem final : public Component, public ZQUIObject
{
public:
    using Color = DrinkMixerConfig::BottleColor;
    static void Describe(Description<BottleItem>& is);
    // Under the parent, in its template's full size. Null, and a line in the log, without a template.
    static BottleItem* New(Color color, Node& parent);

    Color BottleColor() const { return static_cast<Color>(m_color); }
    void SetTouchedCallback(Action<BottleItem*> callback) { m_touched = std::move(callback); }
    void SetTouchEnable(bool enable) { m_button->SetEnable(enable); }
    void SetFlying(bool isFlying);
    void SimulatedTouch() { OnItemTouched(); }
    Task<> PlayAnimation(std::string state); // completes when it has ended

    void Bind(Binder& b) override;
    void Created() override { BindNodeAndEvent(*this, GetNode()); }

private:
    void OnItemTouched();

    int m_color = 0;
    Action<BottleItem*> m_touched;
    Ref<Animator> m_animator;
    Ref<ZQUIButton> m_button;
};
