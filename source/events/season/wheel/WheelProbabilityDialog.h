#pragma once

#include "engine/scene/ComponentClass.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class ScrollView;
class Text;
class ZQRewardItem;
struct SeasonWheelConfig;

// A line in the list of chances.
class WheelProbabilityItemView final : public Component, public ZQUIObject
{
public:
    void SetData(const SeasonWheelConfig& slot);
    void Bind(Binder& b) override;

private:
    Ref<ZQRewardItem> m_item;
    Ref<Node> m_ball;
    Ref<Text> m_probability;
};

// The chances of all slots of the season's wheel at its current level, as they are published.
class WheelProbabilityDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/map/Prefab/wheel_probability.prefab";
    static Task<> Show();

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShowed() override;

private:
    Ref<ScrollView> m_scroll;
    Ref<Node> m_content;
    Ref<WheelProbabilityItemView> m_itemTemplate;
};
