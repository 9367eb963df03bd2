#pragma once

#include "engine/base/Action.h"
#include "engine/time/Task.h"
#include "player/rewards/RewardObject.h"
#include "player/rewards/RewardReceipt.h"
#include "popups/rewards/ZQRewardGift.h"
#include "presentation/input/ZQInputController.h"
#include "ui/binding/ZQUIObject.h"

#include <string>

class Animator;
class AvatarExchange;
class CollectButton;
class Image;
class RewardRows;
class ZQUILangText;

struct GiftBoxOptions
{
    std::string title;               // translated already; without one, none is shown
    static std::string YourReward(); // the usual one
    bool autoCollection = false;     // the rewards fly without a tap
    bool MaskVisibility = true;
    Action<> boxFlyCompleteAction; // the box is where it opens
};

// A gift box that flies from an event's screen to the middle, opens, and spreads its rewards. It lies over the dialogs
// without being one. Every request waits its turn and completes. It waits for taps, so don't hold an InputBlock across it.
class ZQGiftBoxRewardView final : public Component, public ZQUIObject, public ZQEscapeListener
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/zq_reward_view.prefab";

    // Only shows. Avatars or score alone aren't shown.
    static Task<> ShowRewardAnimation(GiftBoxParam param, RewardReceipt receipt, GiftBoxOptions options = {});

    void Bind(Binder& b) override;
    void Created() override;
    void Destroyed() override { ZQInputController::RemoveEscapeListener(this); }
    bool OnEscapePressed() override;

    // asleep
    // For a gift that needs no mark: these grant it before they return, and then show it. Avatars or score alone aren't
    // granted. The bundle isn't converted, and its season score is left out.
    static Task<> ShowReward(GiftBoxParam param, CommomRewardData reward, GiftBoxOptions options = {});
    static Task<> ShowCoinReward(GiftBoxParam param, int coin, GiftBoxOptions options = {});
    static Task<> ShowDiamondReward(GiftBoxParam param, int diamond, GiftBoxOptions options = {});
    static Task<> ShowPropsReward(GiftBoxParam param, const Props& props, GiftBoxOptions options = {});

private:
    static constexpr const char *ID_ANI_OPEN = "giftOpen", *ID_ANI_SHOW = "Show", *BoxOpens = "adgift_open_particle";

    static Task<Ref<Node>> Open(GiftBoxParam param, RewardReceipt receipt, GiftBoxOptions options);
    Task<> Play(GiftBoxParam param, RewardReceipt receipt, GiftBoxOptions options);
    void ShowTitle(const std::string& title);
    void SetBoxSprite(const Sprite* sprite);
    Task<> FlyBox(GiftBoxParam param);
    Task<> OpenBox(std::vector<RewardObject> rewards);
    Task<> Collect();

    Ref<Node> m_animationBox, m_giftOpenPosition, m_maskNode;
    Ref<Animator> m_giftAniAnimator, m_rootAnimator;
    Ref<Image> m_giftBoxImage, m_openBoxImage;
    Ref<RewardRows> m_rewardContainer;
    Ref<CollectButton> m_getButton;
    Ref<ZQUILangText> m_titleText;
    Ref<AvatarExchange> m_exchange;
};
