#pragma once

#include "events/season/decoration/DecorationConfig.h"
#include "presentation/input/ZQTouchAbleGameObject.h"
#include "ui/binding/ZQUIObject.h"

class Text;

// What makes a price tag pressable.
class KitchenTouchedProp final : public ZQTouchAbleGameObject
{
public:
    static void Describe(Description<KitchenTouchedProp>& is) { is.Also<ZQTouchAbleGameObject>(); }

    // asleep
    // Called when a press ends, also one that becomes no tap.
    void SetToucheUpCallbackAction(Action<> call) { m_ToucheUpCallback = std::move(call); }

protected:
    void OnTouchCancel() override;
    void OnTouchUp() override;

private:
    Action<> m_ToucheUpCallback;
};

// The price tag of the task that a decoration slot offers: green when the player has the stars, else brown. It spends nothing.
class FixNode final : public Component, public ZQUIObject
{
public:
    void SetData(const DecorationConfig& task, Action<const DecorationConfig&> touchedCallback);
    void UpdateView();
    void OnItemTouched();
    void OnStarStatusChanged() { UpdateView(); }

    void AssignNodes(); // once, whether it is created or filled first
    void Bind(Binder& b) override;
    void Created() override { AssignNodes(); }

private:
    const DecorationConfig* _cfg = nullptr;
    Action<const DecorationConfig&> _itemClickCallback;
    Ref<KitchenTouchedProp> _touchNode;
    Ref<Text> _text;
    Ref<Node> _bgGreen, _bgBrown;
    bool _bIsAssigned = false;
};
