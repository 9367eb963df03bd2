#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "level/engine/tables/CF2_1.h"
#include "ui/binding/Binder.h"

class Popup_LevelTips;

// A level's mode, goal and lose condition as three icons, each explained on a tap (widgets/level_prop.prefab).
class ZQ_Com_LevelProp : public Component, public ZQUIObject
{
public:
    void Init(Popup_LevelTips* tips = nullptr); // without a bubble, the icons only swell under a finger
    void OnUpdateUI(const CF2_1& config);

    void Bind(Binder& b) override;

protected:
    virtual void UpdateLevelProp(const CF2_1& cfg);

    Ref<Text> m_TargetText;

private:
    void OnBtn_IconMode();
    void OnBtn_IconTarget();
    void OnBtn_IconCondition();
    void Explain(const Image& icon, int text);

    Ref<Image> m_ModeIcon, m_TargetIcon, m_LimitIcon;
    Ref<Text> m_ModeText;
    Ref<Node> m_LimitObject;
    Ref<Popup_LevelTips> m_TipsAni;
    CF2_1 m_LevelConfig;
};

// The same after a loss: how much of the goal was reached, and a cross over the condition that ended the level
// (widgets/level_prop_lose.prefab, which hides the mode).
class ZQ_Com_LevelProp_Lose final : public ZQ_Com_LevelProp
{
public:
    void Bind(Binder& b) override;

private:
    void UpdateLevelProp(const CF2_1& cfg) override;

    Ref<Node> m_x;
};
