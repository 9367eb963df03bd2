/*
 * Declares a dialog that is driven by its data: ShowGiftBoxAnimation fills in the rows and returns
 * a task that lasts until the dialog has closed. In between, OnShowed starts Play once, and
 * m_isPlaying remembers that.
 */
#pragma once

#include "events/treasure/hunt/TreasureHuntManager.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class Animator;
class CollectButton;
class Image;
class TreasureHuntRewardItem;

// Opens the gift boxes of a run, one after another. They are paid already.
class TreasureHuntGiftBoxAnimationView final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_TreasureHunt/Prefab/treasure_box_animation_view.prefab";
    using Rewards = TreasureHuntManager::Rewards;
    struct Data
    {
        // Pointers to config rows, each of which needs a box_id. They are read throughout Play, so
        // the rows must outlive the dialog.
        Rewards rewards;
    } data;
    static Data Sample();

    static Task<> ShowGiftBoxAnimation(Rewards rewards);

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShowed() override;
    bool OnEscapePressed() override;

private:
    static constexpr const char *Opens = "treasure_box_open", *Closed = "treasure_box_default";
    Task<> Play();
    void ShowRewards(const TreasureHuntRewardConfig& box);
    Task<> Collect();

    // The cells of the box being shown, refilled for each box.
    std::vector<Ref<TreasureHuntRewardItem>> _rewardItems;
    bool m_isPlaying = false;
    Ref<Node> rewardTemplateObject, _rewardContainer, _openParticle, _propsParticle;
    Ref<Image> _giftBoxImage;
    Ref<CollectButton> _getButton;
    Ref<Animator> _giftAniAnimator;
};
