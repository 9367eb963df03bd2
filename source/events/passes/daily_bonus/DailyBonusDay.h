#pragma once

#include "engine/scene/ComponentClass.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class ZQRewardItem;
class ZQUILangText;

// A day of the bonus calendar.
class DailyBonusDay final : public Component, public ZQUIObject
{
public:
    void Show(int day, int today); // earlier ones are claimed
    void ShowClaimed();
    void ShowTaken(); // just now: without a tick, as its reward flies off

    void Bind(Binder& b) override;

private:
    static constexpr const char* ID_ANIMATION = "animation";

    void ShowRewards(int day);

    Ref<Animator> m_animator;
    Ref<Node> m_light, m_get, m_card, m_rewards;
    Ref<ZQRewardItem> m_itemPrefab;
    Ref<ZQUILangText> m_label;
};
