#pragma once

#include "engine/scene/Component.h"

class ZQ_FightConfig;

// The mark on the lose popup's upgrade button, shown while the kitchen is below what the levels reached so far recommend.
class ZQ_Popup_LoseUpgradeTipPop final : public Component
{
public:
    void OnUpdateUI(int world, int kitchen, const ZQ_FightConfig* tables);
};
