#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "popups/rewards/ZQRewardGift.h"
#include "ui/binding/ZQUIObject.h"

class CanvasGroup;
class Text;
struct DailyTaskConfig;

// A gift box on the bar of the week's score. Its node is named like its row's id.
class DailyTaskGiftBox final : public Component, public ZQUIObject
{
public:
    const DailyTaskConfig* Config() const { return m_config; } // null when no row has its name
    bool IsLast() const;                                       // it keeps its own picture, and never fades
    void UpdateView(const DailyTaskConfig* config, Action<DailyTaskGiftBox&> giftClickCallback);
    const Node& Picture() const { return m_gift->GetNode(); }
    GiftBoxParam TakeGift(); // where it flies from. Its place is empty from now on
    void SetOpacity(float opacity);

    void Bind(Binder& b) override;

private:
    void OnGiftClicked() { m_giftClickCallback(*this); }

    const DailyTaskConfig* m_config = nullptr;
    Action<DailyTaskGiftBox&> m_giftClickCallback;
    Ref<ZQRewardGift> m_gift;
    Ref<Node> m_tick;
    Ref<Text> m_target;
    Ref<CanvasGroup> m_group;
};
