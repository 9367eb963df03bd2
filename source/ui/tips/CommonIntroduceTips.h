#pragma once

#include "engine/animation/Animator.h"
#include "ui/dialogs/ZQ47UIDialog.h"

// Explains a live event to who sees it for the first time. Each event gives its own template; the rest is here.
class CommonIntroduceTips : public ZQ47UIDialog
{
public:
    std::function<void()> dismissAction;

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnAnimationIn() override;
    void OnClosed() override;

private:
    void OnCloseBtnClicked() { OnClosed(); } // at once, and without a sound

    Ref<Animator> m_animator;
};
