#pragma once

#include "engine/scene/ComponentClass.h"
#include "ui/binding/ZQUIObject.h"

class Image;
class Layout;
class ZQRewardItem;
class ZQUILangText;
struct DailyTaskRecordItem;

// One task in the bubble beside the daily tasks' icon: what it asks for, and what it pays.
class DailyTaskTipsRow final : public Component, public ZQUIObject
{
public:
    void Show(const DailyTaskRecordItem& task);
    const std::vector<Ref<ZQRewardItem>>& RewardItems() const { return m_rewardItems; }

    void Bind(Binder& b) override;

private:
    void ShowRewards(const DailyTaskRecordItem& task);

    Ref<ZQRewardItem> m_prefabObj;
    Ref<Layout> m_rewardsContent;
    Ref<Image> m_icon;
    Ref<Node> m_tick;
    Ref<ZQUILangText> m_taskName;
    std::vector<Ref<ZQRewardItem>> m_rewardItems;
};
