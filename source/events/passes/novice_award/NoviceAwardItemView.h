#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "events/passes/novice_award/NoviceAwardConfig.h"
#include "popups/rewards/ZQRewardGift.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class RewardReceipt;
class ZQRewardItem;
class ZQUIButton;
class ZQUILangText;

// The card of a milestone. Its reward flies to the currency bar.
class NoviceAwardItemView : public Component, public ZQUIObject
{
public:
    Action<> OnAwardCollected; // its reward has been shown

    void SetData(const NoviceAwardConfig& config);
    const NoviceAwardConfig& Config() const { return m_config; }
    bool IsAnimationStatus() const { return !m_collection.IsOver(); }

    void Bind(Binder& b) override;

protected:
    virtual void ShowContent(const CommomRewardData& reward);
    virtual Task<> ShowReward(RewardReceipt receipt);

    Ref<ZQRewardItem> m_rewardItem;

private:
    void UpdateView();
    void OnClaimBtnClicked();
    Task<> Claim();

    NoviceAwardConfig m_config;
    Ref<Animator> m_cell, m_step;
    Ref<ZQUIButton> m_button; // the whole card
    Ref<ZQUILangText> m_level;
    Ref<Node> m_starsNode;
    Ref<ZQUILangText> m_stars;
    Task<> m_collection;
};

// The card of a milestone with rewards of several kinds, which come out of a gift box.
class NoviceFinalAwardItemView final : public NoviceAwardItemView
{
public:
    void Bind(Binder& b) override;

private:
    void ShowContent(const CommomRewardData&) override;
    Task<> ShowReward(RewardReceipt receipt) override;

    Ref<ZQRewardGift> m_gift;
};
