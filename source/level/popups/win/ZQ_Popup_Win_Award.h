#pragma once

#include "level/popups/win/ZQ_UIAward.h"

class Animator;
class Image;
class Text;

// An award row of a win popup: an icon, a count, and a badge that doubles or multiplies the count. A subclass only says
// which reward it is.
class ZQ_Popup_Win_Award : public ZQ_UIAward
{
public:
    void Bind(Binder& b) override;
    void OnInit() override;
    void OnSetNumber(int number) override;
    virtual Task<> OnLoadIcon(); // by default, the icon of its reward type

    void OnPlayAnimation(); // its entrance
    // The badge strikes the icon, and calls `trigger`. It shows "x2" for `isDb`, and else the number if that is above 1.
    void OnPlayAnimationDouble(Action<> trigger, bool isDb, int dobuleNumber) override;
    void OnUpdateAnimation() override;
    void HideMultiplier();

    std::string multiplierBadge; // the address of the picture behind a multiplier; without one, a plain bubble

protected:
    void ShowIcon(const Sprite* sprite);

private:
    void ShowBoomEffect();
    static Task<> LoadDbSprite(Ref<Image> image, std::string asset);

    Ref<Animator> ani;
    Ref<Image> icon, dbicon;
    Ref<Text> text, textMutiple;
    Ref<Node> m_eff_db, m_eff_icon;
};

// A row whose icon is that of its reward type.
template <ZQ_RewardType Type>
class PlainAward final : public ZQ_Popup_Win_Award
{
public:
    ZQ_RewardType ShowRewardType() const override { return Type; }
};
using ZQ_Popup_Win_Key = PlainAward<ZQ_RewardType::Key>;
using ZQ_Popup_Win_Diamond = PlainAward<ZQ_RewardType::Diamond>;
using ZQ_Popup_Win_Coin = PlainAward<ZQ_RewardType::Coin>;

// A row with any icon, for an event that needs no class of its own.
class ZQ_Popup_Win_Comm final : public ZQ_Popup_Win_Award
{
public:
    std::string rewardIcon;                         // its address
    ZQ_RewardType rewardType = ZQ_RewardType::Coin; // of events that have one; nothing depends on it

    // Such a row never flies to the currency bar.
    ZQ_RewardType ShowRewardType() const override { return ZQ_RewardType::Coin; }
    Task<> OnLoadIcon() override;
};
