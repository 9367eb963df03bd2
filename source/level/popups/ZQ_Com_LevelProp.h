#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/binding/Binder.h"

class ZQ_FightDataManager;

// A row of icons with a run's progress: the customers or time left, the goal, and the lose condition.
class ZQ_Com_LevelProp final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void OnUpdateUI(const ZQ_FightDataManager& run);

private:
    Ref<Image> m_ModeIcon, m_TargetIcon, m_ConditionIcon;
    Ref<Text> m_ModeText, m_TargetText;
    Ref<Node> m_ConditionObject;
};
