/*
 * Adds sounds, back-key handling and a currency bar state to the basic dialog life cycle. OnQueued
 * takes the key lock and a bar token, OnShowed swaps the lock for an escape listener, and
 * OnRemoved gives everything back. OnRemoved can run several times for one dialog, so each release
 * must tolerate repetition.
 */
#include "ui/dialogs/ZQ47UIDialog.h"

#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

void ZQ47UIDialog::OnConfig()
{
    OptionsShowAni = ZQUIDialogOptionsShowAni::Default;
    OptionsShow = ZQUIDialogOptionsShow::HidePrevious;
    OptionsClose = ZQUIDialogOptionsClose::RestorePrevious;
}

// Not in Init, which also runs for preloaded dialogs and sub-dialogs that may never be shown.
void ZQ47UIDialog::OnQueued()
{
    m_keyOff.emplace();
    if (CurrencyDisplay* bar = CurrencyDisplay::current())
        m_currencyBarToken = bar->PushState(CurrencyBarDisplayType(), CurrencyBarAlignment());
    if (m_CanPlayDefaultSound) ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::PopupOpen);
}

void ZQ47UIDialog::OnShow()
{
    ZQUIDialog::OnShow();
    CurrencyDisplay* bar = BarWithToken();
    // Needs the order that the base call has just set: a first dialog at 56 puts the bar at 57.
    if (bar && GetCanvas()) bar->UpdateSortingOrder(m_currencyBarToken, GetCanvas()->Order() + 1);
}

void ZQ47UIDialog::OnShowed()
{
    if (IsDestory()) return;
    ZQUIDialog::OnShowed();
    m_keyOff.reset();
    ZQInputController::AddEscapeListener(this);
}

void ZQ47UIDialog::OnHide()
{
    m_keyOff.reset(); // covered before it was fully shown
    ZQUIDialog::OnHide();
}

bool ZQ47UIDialog::OnEscapePressed()
{
    OnClose();
    return true;
}

void ZQ47UIDialog::OnClose(std::function<void()> completed)
{
    if (IsDestory()) return;
    ZQUIDialog::OnClose(std::move(completed));
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::PopupClose);
}

void ZQ47UIDialog::OnClosed()
{
    if (IsDestory()) return;
    // Comes before the base call, so that the completion callback finds the back key and the bar
    // already released.
    OnRemoved();
    ZQUIDialog::OnClosed();
}

void ZQ47UIDialog::OnDestory()
{
    OnRemoved();
    ZQUIDialog::OnDestory();
}

void ZQ47UIDialog::OnRemoved()
{
    ZQInputController::RemoveEscapeListener(this);
    m_keyOff.reset();
    if (CurrencyDisplay* bar = BarWithToken()) bar->PopState(m_currencyBarToken);
    // Without this, the next OnRemoved would pop the same token again.
    m_currencyBarToken = NoToken;
}

CurrencyDisplay* ZQ47UIDialog::BarWithToken() const
{
    return m_currencyBarToken >= 0 ? CurrencyDisplay::current() : nullptr;
}
