/*
 * Declares the view of a single extra reward, which works on a config row and a callback handed in
 * by the popup.
 */
#pragma once

#include "engine/time/Task.h"
#include "events/collection/album/tables/AlbumGiftBagConfig.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class ZQRewardItem;
class ZQUIButton;
class ZQUILangText;

// An extra reward of the gift bag. It can be claimed once the bag is bought.
class AlbumExtraRewardItemView final : public Component, public ZQUIObject
{
public:
    // Only the address of the config is kept, so the row must outlive this view.
    void SetData(const AlbumGiftBagConfig& config, Action<AlbumExtraRewardItemView*> onClick);
    void UpdateView() const;
    const AlbumGiftBagConfig* Config() const { return m_config; }
    // Needs the nodes to be bound, which Created or SetData sees to.
    ZQRewardItem& RewardItem() const { return *m_rewardItem; }

    Task<> ShowUnlockAnimation(float delay);
    void ShowGetAnimation();

    void Bind(Binder& b) override;
    void Created() override { AssignNodes(); }

private:
    void AssignNodes();
    void OnBenGet();

    // Null until SetData; UpdateView does nothing until then.
    const AlbumGiftBagConfig* m_config = nullptr;
    Action<AlbumExtraRewardItemView*> m_onItemClick;
    Ref<Animator> m_animator;
    Ref<ZQUIButton> m_btnGet;
    Ref<ZQUILangText> m_btnText;
    Ref<ZQRewardItem> m_rewardItem;
    bool m_isAssigned = false;
};
