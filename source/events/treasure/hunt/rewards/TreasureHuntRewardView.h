#pragma once

#include "events/treasure/hunt/TreasureHuntManager.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class AvatarExchange;
class CollectButton;
class TreasureHuntRewardItem;

// What a run has won, once it is paid. At the tap it flies to the currency bar, or the gift boxes among it open.
class TreasureHuntRewardView final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_TreasureHunt/Prefab/treasure_reward_view.prefab";
    using Rewards = TreasureHuntManager::Rewards;
    struct Data
    {
        Rewards rewards;
        std::vector<int> exchangedAvatars; // of these; diamonds were paid for them
    } data;
    static Data Sample();

    static Task<> ShowReward(TreasureHuntManager::Haul haul); // hold a CurrencyFreeze from before the claim

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShowed() override;
    bool OnEscapePressed() override;

private:
    static constexpr int itemPerRow = 7;
    Task<> Play();
    Task<> ShowRewards();
    Task<> Collect();
    bool IsExchanged(const TreasureHuntRewardConfig& reward) const;

    std::vector<Ref<TreasureHuntRewardItem>> _propsItems;
    bool m_isPlaying = false;
    Ref<Node> rewardTemplateObject, rowItemTemplate, _rewardContainer, _circleParticle, m_title;
    Ref<CollectButton> _getButton;
    Ref<AvatarExchange> m_exchange;
};
