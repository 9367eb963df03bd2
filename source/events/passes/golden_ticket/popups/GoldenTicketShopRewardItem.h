#pragma once

#include "events/passes/golden_ticket/GoldenTicketRewardConfig.h"
#include "ui/binding/ZQUIObject.h"

class GoldenRewardPropsItem;
class Image;

// A reward of the paid track, as the offers list it.
class GoldenTicketShopRewardItem final : public Component, public ZQUIObject
{
public:
    void SetData(const GoldenTicketRewardConfig& config);
    void Bind(Binder& b) override;

private:
    Ref<GoldenRewardPropsItem> m_propItem;
    Ref<Image> m_card;
    Ref<Node> m_light;
};
