#pragma once

#include "engine/time/Task.h"
#include "offers/endless_party/EndlessPartyRewardConfig.h"
#include "offers/pack/PackOffer.h"

class RewardReceipt;
class ZQRewardItem;

// The card of one step: what it holds, or a closed box, and the button that takes or buys it. All but the next are locked.
class EndlessPartyRewardItemView final : public PackOffer
{
public:
    using Step = EndlessPartyRewardConfig;

    const Step* Cfg() const { return m_cfg; }
    void UpdateView(const Step& cfg, bool isNext);
    Action<EndlessPartyRewardItemView*> onGet;

    void ShowGetAnimation();                                   // it was taken
    Task<> ShowCollectAnimation(const RewardReceipt& receipt); // the same for a free step, whose rewards fly
    Task<> DoUnlockAnimation();

    void Bind(Binder& b) override;

private:
    void UpdateRewardItems();
    void UpdateGiftBox();
    void OnGiftBoxClick();
    void SetUnlocked(bool isUnlocked);
    Task<> FlyCopyOf(const ZQRewardItem& item);

    const Step* m_cfg = nullptr;
    Ref<Animator> m_animator, m_btnGetLook;
    Ref<ZQUIButton> m_btnGet, m_giftBoxButton;
    Ref<Node> m_btnPrice, m_bgNormal, m_bgActive, m_content, m_lockNode, m_itemPrefab;
    std::vector<Ref<ZQRewardItem>> m_rewardItems;
};
