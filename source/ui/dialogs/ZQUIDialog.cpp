#include "ui/dialogs/ZQUIDialog.h"

#include "engine/base/Log.h"
#include "framework/math/ZQBezier.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/dialogs/ZQUIDialogManager.h"

void ZQUIDialog::Init(Node* node)
{
    if (m_isDestory) return;
    if (node) m_node = node;
    m_IsFirstShow = true;
    if (!m_node) return;
    m_node->SetActive(false);
    if (!m_DialogContentObject) m_DialogContentObject = m_node->Find("Bg");
    m_BindButtons = BindNodeAndEvent(*this, *m_node);
    if (Canvas* canvas = GetCanvas()) canvas->SetSortingLayer(m_SortingLayer);
}

void ZQUIDialog::OnConfig()
{
    m_OptionsShow = ZQUIDialogOptionsShow::Default;
    m_OptionsClose = ZQUIDialogOptionsClose::RestorePrevious;
}

Task<> ZQUIDialog::OnLoadRes(bool) { co_await NextFrame(); }

void ZQUIDialog::SetActive(bool active)
{
    if (!m_isDestory && m_node) m_node->SetActive(active);
}

void ZQUIDialog::OnSetButtonsEnable(bool enable)
{
    if (m_isDestory) return;
    for (const Ref<ZQUIButton>& button : m_BindButtons)
    {
        if (!button) continue;
        button->ResetAnimation();
        button->SetEnabled(enable);
    }
}

void ZQUIDialog::ScaleContent(float scale)
{
    if (m_DialogContentObject) m_DialogContentObject->SetScale(scale);
}

// ---- coming

void ZQUIDialog::OnShow()
{
    const bool isShown = m_DialogState == ZQUIDialogState::OnShowing || m_DialogState == ZQUIDialogState::OnShowedA ||
                         m_DialogState == ZQUIDialogState::OnShowed;
    if (m_isDestory || isShown) return;
    OnDisableButtons();
    if (Canvas* canvas = GetCanvas()) canvas->SetOrder(m_DialogOrder);
    SetActive(true);
    switch (m_OptionsShowAni)
    {
    case ZQUIDialogOptionsShowAni::Custom: return OnAnimationIn();
    case ZQUIDialogOptionsShowAni::None:
        ScaleContent(1);
        m_DialogState = ZQUIDialogState::OnShowedA;
        return;
    case ZQUIDialogOptionsShowAni::Default:
        ScaleContent(0);
        m_DialogAnimationTick = 0;
        m_DialogState = ZQUIDialogState::OnShowing;
    }
}

void ZQUIDialog::OnShowed()
{
    if (m_isDestory) return;
    m_IsFirstShow = false;
    m_DialogState = ZQUIDialogState::OnShowed;
    if (m_AutoEnableButtons) OnEnableButtons();
}

void ZQUIDialog::OnUpdate(float seconds)
{
    if (m_isDestory) return;
    if (m_DialogState == ZQUIDialogState::OnShowing && m_OptionsShowAni == ZQUIDialogOptionsShowAni::Default)
        OnUpdateDialogShowAnimation(seconds);
    else if (m_DialogState == ZQUIDialogState::OnShowedA)
        OnShowed();
    else if (m_DialogState == ZQUIDialogState::OnShowed)
        OnUpdateDialog(seconds);
    else if (m_DialogState == ZQUIDialogState::OnClosing && m_OptionsCloseAni == ZQUIDialogOptionsCloseAni::Default)
        OnUpdateDialogCloseAnimation(seconds);
}

void ZQUIDialog::OnUpdateDialogShowAnimation(float seconds)
{
    if (m_isDestory) return;
    m_DialogAnimationTick += seconds * 5;
    const bool isOver = m_DialogAnimationTick > 1;
    ScaleContent(isOver ? 1 : ZQBezier::Bezier3(0.75f, 1.15f, 1, m_DialogAnimationTick));
    if (isOver) OnShowed();
}

void ZQUIDialog::OnHide()
{
    m_DialogState = ZQUIDialogState::OnHide;
    m_timesHidden++;
    SetActive(false);
}

// ---- going

void ZQUIDialog::OnClose(std::function<void()> completed)
{
    const bool isClosing = m_DialogState == ZQUIDialogState::OnClosing || m_DialogState == ZQUIDialogState::OnClosed;
    if (m_isDestory || isClosing) return;
    m_Onclosed = std::move(completed);
    switch (m_OptionsCloseAni)
    {
    case ZQUIDialogOptionsCloseAni::Custom: return OnAnimationOut();
    case ZQUIDialogOptionsCloseAni::None: m_DialogState = ZQUIDialogState::OnClosed; return OnClosed();
    case ZQUIDialogOptionsCloseAni::Default: m_DialogAnimationTick = 0; m_DialogState = ZQUIDialogState::OnClosing;
    }
}

void ZQUIDialog::OnUpdateDialogCloseAnimation(float seconds)
{
    if (m_isDestory) return;
    m_DialogAnimationTick += seconds * 10;
    const bool isOver = m_DialogAnimationTick > 1;
    ScaleContent(isOver ? 0 : ZQBezier::Bezier3(1, 1, 0, m_DialogAnimationTick));
    if (!isOver) return;
    m_DialogState = ZQUIDialogState::OnClosed;
    OnClosed();
}

void ZQUIDialog::OnClosed()
{
    if (m_isDestory) return;
    const auto self = shared_from_this(); // whoever waited for this may close all dialogs
    SetActive(false);
    if (const auto completed = std::exchange(m_Onclosed, nullptr)) completed();
    ZQUIDialogManager::OnCloseDialog(self);
}

void ZQUIDialog::OnDestory()
{
    m_isDestory = true;
    if (!m_node) return;
    m_node->SetActive(false);
    m_node->Destroy();
}
