#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class ZQRewardItem;
struct WheelRewardConfig;

// A slot of the lucky wheel, or its line in the list of odds.
class LuckWheelRewardItemView final : public Component, public ZQUIObject
{
public:
    void SetData(const WheelRewardConfig& config);
    Task<> ShowLight(); // ends with the light's animation
    void RemoveLight();

    void Bind(Binder& b) override;

private:
    static constexpr const char* ID_ANI_SHOW_LIGHT = "ShowLight";

    Ref<ZQRewardItem> m_item;
    Ref<Animator> m_animator;
};
