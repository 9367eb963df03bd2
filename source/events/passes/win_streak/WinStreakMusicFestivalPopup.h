#pragma once

#include "events/passes/win_streak/WinStreakPopup.h"
#include "events/passes/win_streak/WinStreakTips.h"
#include "popups/rewards/ZQRewardGift.h"

class Animator;
class ZQImageFillAnimation;
class ZQTweenProgressBar;

// A phase of the festival: the gift on the stage, and the sign that lights up when the phase is complete.
class WinStreakMusicFestivalItemView final : public Component, public ZQUIObject
{
public:
    void SetData(const WinStreakConfig& cfg, Action<WinStreakMusicFestivalItemView*> onItemClickCallback);
    const WinStreakConfig* Cfg() const { return m_cfg; }
    bool IsClaimable() const { return m_cfg && m_cfg->IsClaimable(); }

    void UpdateView(); // the gift
    void UpdateSign();
    Task<> PlaySignScaleAnimation();
    Vec2 GetGiftBoxPosition() const; // the middle of its upper edge, in the world
    GiftBoxParam Gift() const;

    void Created() override { BindNodeAndEvent(*this, GetNode()); }
    void Bind(Binder& b) override;

private:
    const WinStreakConfig* m_cfg = nullptr;
    Action<WinStreakMusicFestivalItemView*> OnItemClickCallback;
    Ref<Animator> _rootAnimator, _animator;
    Ref<Node> _iconNormal, _iconOpen, _lightNode, _signNode;
    Ref<ZQUIButton> _itemBtn;
    Ref<ZQUILangText> _levelText;
};

// The page of the music festival. It pays the phases that are complete, one after another.
class WinStreakMusicFestivalPopup final : public WinStreakPage<WinStreakMusicFestivalPopup, WinStreakMusicFestivalTips>
{
public:
    static constexpr const char* Prefab =
        "Assets/Duviriz/Act_WinStreakMusicFestival/map/Prefab/WinStreakMusicFestival.prefab";
    static constexpr const char* RowName = "WinStreakMusicFestival";
    static constexpr Type ActivityType = WinStreakDataManager::Music;

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShow() override;

private:
    using Item = WinStreakMusicFestivalItemView;

    void UpdateView() override;
    Task<> PlayProgress() override;
    Task<> ShowPhase(Item* reached); // null: no reward is waiting
    Task<> CheckPhaseReward(Item& item);

    Ref<Node> _phaseContainer;
    Ref<ZQTweenProgressBar> _progress;
    Ref<ZQImageFillAnimation> _mainBarImage;
    Ref<ZQUILangText> _userWinLevel;
    std::vector<Item*> _phaseItem;
};
