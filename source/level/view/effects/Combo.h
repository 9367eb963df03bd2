#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/binding/Binder.h"

// The effect at an order that completes a combo: its count, and the coins it has earned. It destroys itself afterwards.
class Combo final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void ShowCombo(int combo, int coins); // only counts of 3 to 5 are shown

private:
    Ref<Text> m_ComboNum, m_coins;
    Ref<Image> m_coin;
};
