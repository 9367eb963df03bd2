#pragma once

#include "config/Ids.h"
#include "engine/animation/Animator.h"
#include "engine/scene/ComponentClass.h"
#include "engine/ui/Image.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

// Reports the end of the item tip's animation.
class ZQ_FightItemRetryAni final : public Component
{
public:
    static void Describe(Description<ZQ_FightItemRetryAni>& is);
    void SetAnimationCompletedCallback(Action<> callback) { m_AnimationCompletedCallback = std::move(callback); }
    void OnAnimationInCompleted() { std::exchange(m_AnimationCompletedCallback, {})(); }

private:
    Action<> m_AnimationCompletedCallback;
};

// Shows an item large in the middle of the level, for a moment: the one that lets the player go on, or the magic hat.
class ZQ_FightItemRetryItem final : public Component, public ZQUIObject
{
public:
    static void Describe(Description<ZQ_FightItemRetryItem>& is);
    void Bind(Binder& b) override;

    void OnShowItemTip(Enum_CD0_GConfig_data item);
    void OnAniCompleted() { GetNode().SetActive(false); }

private:
    Ref<ZQ_FightItemRetryAni> m_ReTryAni;
    Ref<Animator> m_animator;
    Ref<Image> m_Icon;
    Ref<ZQUILangText> m_caption;
    std::vector<const Sprite*> m_IconList; // named by item id
};
