#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/ui/Image.h"
#include "ui/binding/Binder.h"

// The effect at an order that completes a combo. It destroys itself afterwards.
class Combo final : public Component, public ZQUIObject
{
public:
    static void Describe(Description<Combo>& is);

    void Bind(Binder& b) override;
    void ShowCombo(int combo); // only counts of 3 to 5 are shown

private:
    Ref<Image> m_ComboNum;
    const Sprite *m_Combo3 = nullptr, *m_Combo4 = nullptr, *m_Combo5 = nullptr;
};
