#include "ui/tips/CommonIntroduceTips.h"

void CommonIntroduceTips::Bind(Binder& b)
{
    b.Node("Bg/ani", m_animator);
    b.Animation("Bg/ani", EntranceState);
    b.Button("Bg/btn_get", this, &CommonIntroduceTips::OnCloseBtnClicked);
}

void CommonIntroduceTips::OnConfig()
{
    OptionsShow = ZQUIDialogOptionsShow::Default;
    OptionsClose = ZQUIDialogOptionsClose::RestorePrevious;
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void CommonIntroduceTips::OnAnimationIn()
{
    // When it comes back from being hidden, the parameter is still set, and only a change starts the state.
    ZQAnimationManager::RemoveAnimationLisitener(*m_animator);
    m_animator->SetBool(ID_ANI_SHOW, false);
    m_animator->SetBool(ID_ANI_SHOW, true);
    ZQAnimationManager::SetAnimationLisitener(*m_animator, {this, &CommonIntroduceTips::OnAnimationEvent});
}

void CommonIntroduceTips::OnAnimationEvent(const Animator::StateInfo& state, ZQAnimatorEvent event)
{
    if (event != ZQAnimatorEvent::END || state.name != EntranceState) return;
    ZQAnimationManager::RemoveAnimationLisitener(*m_animator);
    OnShowed();
}

void CommonIntroduceTips::OnClosed()
{
    const auto self = shared_from_this(); // the manager drops its reference below
    ZQ47UIDialog::OnClosed();
    if (const auto dismiss = std::exchange(data.dismissAction, nullptr)) dismiss();
}
