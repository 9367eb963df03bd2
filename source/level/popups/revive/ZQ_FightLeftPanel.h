#pragma once

#include "engine/animation/Tween.h"
#include "engine/base/PlugList.h"
#include "engine/time/Task.h"
#include "player/rewards/RewardReceipt.h"
#include "ui/binding/Binder.h"

class ZQ_ScrollPage;

// The pages that sell something at the left of an offer to play on. The offer moves aside while there is one.
class ZQ_FightLeftPanel final : public Component, public ZQUIObject
{
public:
    struct Offer
    {
        Props::Item item{};                 // that it asks for
        Action<RewardReceipt> useItemRetry; // shows a purchase that has brought this item, and plays on with it
    };
    // A member adds its page, 320 × 540, to `content` if it has something to sell.
    static inline PlugList<std::function<Task<>(Ref<Node> content, Offer)>> pages{"RevivePack", "GoldenTicket"};

    void Bind(Binder& b) override;
    void Init(Node& popupBg, Offer offer);
    Task<> Show(); // builds the pages anew

private:
    Ref<ZQ_ScrollPage> m_ScrollPage;
    Ref<Node> m_Content, m_PopupBg;
    Offer m_offer;
    bool m_isBuilding = false;
};
