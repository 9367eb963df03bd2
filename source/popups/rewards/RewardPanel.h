#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "player/rewards/RewardReceipt.h"
#include "ui/binding/ZQUIObject.h"

#include <string>

class Animator;
class AvatarExchange;
class AvatarStage;
class CollectButton;
class RewardRows;
class ZQUILangText;

// The content of the reward dialog and of its twin for restored purchases: new avatars, then the rewards and their flight,
// then the exchange of avatars that the player had already.
class RewardPanel final : public Component, public ZQUIObject
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/common_reward_dialog.prefab";

    // How the twins differ.
    struct Style
    {
        int itemPerRow;
        float secondsBeforeAutoCollection = 0;
        bool hasBar = false; // from the beginning, and without a mask below it when the rewards fly
        int worldId = 0;     // that has got the coins; 0: the latest one
    };
    enum class Collection { ByTap, Automatic };

    void Bind(Binder& b) override;
    void Created() override { BindNode(*this, GetNode()); }

    void SetTitles(const std::string& title, const std::string& subTitle); // once; an empty one is hidden
    void MakeRoomForBar(); // for a view that shows the currency bar from the beginning
    Task<> Play(RewardReceipt receipt, Style style, Collection collection);

    // Presses Get after the delay, on the panel that `find` gives then, unless a reward is collected before.
    static void DelayAutoCollectReward(float delaySeconds, RewardPanel* (*find)());

private:
    static constexpr const char *ID_ANI_SHOW_REWARD = "Show", *RewardsComeIn = "reward_in";

    void CropRowsAbove(float height);
    Task<> ShowAndCollect(CommomRewardData reward, Style style, Collection collection);
    static Task<> PressGetAfter(float delaySeconds, RewardPanel* (*find)());

    Ref<Node> m_maskNode, m_title, m_shine;
    Ref<ZQUILangText> m_titleText, m_subTitleText;
    Ref<RewardRows> m_rewardContainer;
    Ref<Animator> m_rewardsAnimator;
    Ref<CollectButton> m_getButton;
    Ref<AvatarStage> m_avatarStage;
    Ref<AvatarExchange> m_exchange;
};
