#pragma once

#include "engine/scene/ComponentClass.h"
#include "popups/rewards/ZQRewardItem.h"

// Lights up the levels that have been won. Its children are named by their numbers.
class DrinkMixerProgressBar final : public Component
{
public:
    void UpdateProgress(int currentLevel);
    void Started() override;
};

// A reward whose count stands on a plate of its own.
class DrinkMixerRewardItem final : public ZQRewardItem
{
public:
    void UpdatePropItem(Props::Item propsID, int count) override;

protected:
    void AssignNodes() override;

private:
    Ref<Node> m_countBackground;
};
