#include "ui/tips/CommonIntroduceTips.h"

#include "presentation/animation/ZQAnimationManager.h"

void CommonIntroduceTips::Bind(Binder& b)
{
    b.Node("Bg/ani", m_animator);
    b.Animation("Bg/ani", "caption_in");
    b.Button("Bg/btn_get", this, &CommonIntroduceTips::OnCloseBtnClicked);
}

void CommonIntroduceTips::OnConfig()
{
    m_OptionsShow = ZQUIDialogOptionsShow::Default;
    m_OptionsClose = ZQUIDialogOptionsClose::RestorePrevious;
    m_OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void CommonIntroduceTips::OnAnimationIn()
{
    const auto listen = [this, alive = weak_from_this()](const Animator::StateInfo& state, ZQAnimatorEvent event) {
        const auto self = alive.lock();
        if (!self || event != ZQAnimatorEvent::END || state.name != "caption_in") return;
        OnShowed();
        ZQAnimationManager::RemoveAnimationLisitener(*m_animator);
    };
    ZQAnimationManager::SetAnimationLisitener(*m_animator, listen);
    m_animator->SetBool("Show", true);
}

void CommonIntroduceTips::OnClosed()
{
    ZQ47UIDialog::OnClosed();
    if (const auto dismiss = std::exchange(dismissAction, nullptr)) dismiss();
}
