#pragma once

#include "presentation/animation/ZQAnimationManager.h"
#include "ui/dialogs/ZQ47UIDialog.h"

// The base of the live events' how-to-play dialogs.
class CommonIntroduceTips : public ZQ47UIDialog
{
public:
    struct Data
    {
        std::function<void()> dismissAction; // after it has closed, by its button or by the back key
    } data;
    static Data Sample() { return {}; }

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnAnimationIn() override;
    void OnClosed() override;

private:
    static constexpr const char *ID_ANI_SHOW = "Show", *EntranceState = "caption_in";

    void OnAnimationEvent(const Animator::StateInfo& state, ZQAnimatorEvent event);
    void OnCloseBtnClicked() { OnClosed(); } // at once, and without a sound

    Ref<Animator> m_animator;
};

// Adds the function that opens one. `Tips` is the subclass itself, which names its template as `Prefab`.
template <class Tips>
class EventTips : public CommonIntroduceTips
{
public:
    static Task<> ShowTips(std::function<void()> dismissAction = {})
    {
        co_await ZQUIDialogManager::ShowDialog<Tips>({std::move(dismissAction)});
    }
};
