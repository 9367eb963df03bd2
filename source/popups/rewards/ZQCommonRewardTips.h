#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "player/rewards/CommomRewardData.h"
#include "ui/binding/ZQUIObject.h"

#include <optional>

class Animator;
class Camera;
class Layout;

struct RewardTipsOptions
{
    Action<> dismissCallback;     // not called when another bubble replaces this one
    Ref<Camera> sceneCamera;      // the position lies in this camera's world, and the bubble follows it
    std::optional<Vec2> iconSize; // for every row
};

// The bubble that lists what a gift box holds. There is one, created on first use. It hides after five seconds, on a tap on it,
// on the back key and under the loading screen; a screen that shows it also hides it on a tap elsewhere, from its touch mask.
class ZQCommonRewardTips final : public Component, public ZQUIObject
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/reward_tips.prefab";
    // Where the arrow sits on the bubble.
    enum class ArrowPosition { UpperLeft, UpperCenter, UpperRight, LowerLeft, LowerCenter, LowerRight };

    // The arrow points at the world position. The bundle's season score isn't listed.
    static void ShowRewardTips(ArrowPosition arrowPosition, Vec2 position, CommomRewardData rewardData,
                               RewardTipsOptions options = {});
    // The arrow touches the gift's edge, so that the bubble leaves the gift in view.
    static void ShowRewardTips(ArrowPosition arrowPosition, const Node& gift, CommomRewardData rewardData,
                               RewardTipsOptions options = {});
    static void HideTips();

    void Bind(Binder& b) override;
    void Created() override;
    void LateUpdate() override;

private:
    static constexpr int DefaultDialogOrder = 50;
    static constexpr const char *Folded = "GiftTips_default", *Unfolds = "GiftTips_in";

    static ZQCommonRewardTips* Instance();
    void LayOut(ArrowPosition arrowPosition);
    void BuildRows(const CommomRewardData& reward);
    void KeepOnScreen();
    Routine UnfoldAndHide();

    static inline Ref<ZQCommonRewardTips> s_instance;

    Ref<Animator> m_animator;
    Ref<Node> m_prefabObj, m_tipsViewRoot, m_arrowNode;
    Ref<Layout> m_rewardsContent;
    Vec2 m_tipsPosition;
    RewardTipsOptions m_options;
    Task<> m_timer;
};
