/*
 * Runs a dialog as a state machine that its manager advances. Init binds the node and keeps it
 * inactive; OnShow activates it with the buttons off, and OnUpdate then plays the default
 * animation, or waits one update when there is none, before OnShowed turns them on. OnHide leaves
 * this path until OnShow starts it again. OnClose animates or goes straight to FinishClosing, and
 * OnClosed runs the caller's callback before the manager destroys or caches the dialog.
 */
#include "ui/dialogs/ZQUIDialog.h"

#include "engine/base/ClassName.h"
#include "engine/ui/Image.h"
#include "framework/assets/ZQGameResManager.h"
#include "framework/core/ZQDebug.h"
#include "framework/math/ZQBezier.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/dialogs/ZQUIDialogManager.h"

void ZQUIDialog::Init(Node* node)
{
    if (m_isDestory) return;
    // A reused dialog passes null here and is bound again on the node it already has.
    if (node) m_node = node;
    m_IsFirstShow = true;
    if (!m_node) return;
    m_node->SetActive(false);
    m_BindButtons = BindNodeAndEvent(*this, *m_node);
    if (!m_DialogContentObject) m_DialogContentObject = m_node->Find("Bg");
    if (Canvas* canvas = GetCanvas()) canvas->SetSortingLayer(SortingLayerName);
}

void ZQUIDialog::InitAsPart(Node& node)
{
    // The key must be set first, because the cache files the dialog under it. The object must
    // already be owned by a shared_ptr.
    m_Key = ClassName(typeid(*this));
    Init(&node);
    ZQUIDialogManager::AddCachedDialog(shared_from_this());
}

void ZQUIDialog::OnConfig()
{
    OptionsShow = ZQUIDialogOptionsShow::Default;
    OptionsClose = ZQUIDialogOptionsClose::RestorePrevious;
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

Task<> ZQUIDialog::SetSprite(Ref<Image> icon, std::string asset)
{
    const Sprite* sprite = co_await ZQGameResManager::LoadAssetAsync<Sprite>(std::move(asset));
    // Tested only after the load, which the image may not outlive.
    if (icon && sprite) icon->SetSprite(sprite);
}

void ZQUIDialog::ScaleContent(float scale)
{
    if (m_DialogContentObject) m_DialogContentObject->SetScale(scale);
}

// ---- showing

bool ZQUIDialog::IsShown() const
{
    return m_DialogState == ZQUIDialogState::OnShowing || m_DialogState == ZQUIDialogState::OnShowedA ||
           m_DialogState == ZQUIDialogState::OnShowed;
}

void ZQUIDialog::OnShow()
{
    if (m_isDestory || IsShown()) return;
    OnDisableButtons();
    if (Canvas* canvas = GetCanvas()) canvas->SetOrder(m_DialogOrder);
    SetActive(true);
    switch (OptionsShowAni)
    {
    // The state stays as it was, so OnUpdate does nothing until the subclass calls OnShowed.
    case ZQUIDialogOptionsShowAni::Custom: return OnAnimationIn();
    case ZQUIDialogOptionsShowAni::None:
        ScaleContent(1);
        m_DialogState = ZQUIDialogState::OnShowedA;
        return;
    case ZQUIDialogOptionsShowAni::Default:
        // Invisible until the first update, which sets the first animated scale.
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
    // One branch runs per call, so a dialog that becomes fully shown here gets its first
    // OnUpdateDialog in the next update.
    if (m_isDestory) return;
    if (m_DialogState == ZQUIDialogState::OnShowing)
        OnUpdateDialogShowAnimation(seconds);
    else if (m_DialogState == ZQUIDialogState::OnShowedA)
        OnShowed();
    else if (m_DialogState == ZQUIDialogState::OnShowed)
        OnUpdateDialog(seconds);
    else if (m_DialogState == ZQUIDialogState::OnClosing)
        OnUpdateDialogCloseAnimation(seconds);
}

void ZQUIDialog::OnUpdateDialogShowAnimation(float seconds)
{
    constexpr float PerSecond = 5, StartScale = 0.75f, Overshoot = 1.15f;
    // The animation takes about 0.2 s: frames of 0.125 s bring the tick to 0.625 and then 1.25,
    // which ends it at a scale of exactly 1.
    m_DialogAnimationTick += seconds * PerSecond;
    const bool isOver = m_DialogAnimationTick > 1;
    ScaleContent(isOver ? 1 : ZQBezier::Bezier3(StartScale, Overshoot, 1, m_DialogAnimationTick));
    if (isOver) OnShowed();
}

void ZQUIDialog::OnHide()
{
    if (m_isDestory) return;
    m_DialogState = ZQUIDialogState::OnHide;
    // BringBack compares this count before and after its load.
    m_timesHidden++;
    SetActive(false);
}

// ---- closing

bool ZQUIDialog::IsClosing() const
{
    return m_DialogState == ZQUIDialogState::OnClosing || m_DialogState == ZQUIDialogState::OnClosed;
}

void ZQUIDialog::OnClose(std::function<void()> completed)
{
    if (m_isDestory || IsClosing()) return;
    // Stored only by the call that starts the close; a repeated call has returned above, and its
    // callback is dropped.
    m_Onclosed = std::move(completed);
    // A pending or hidden dialog skips its animation: nobody would see it, and it might never be advanced.
    if (!IsInView() || OptionsCloseAni == ZQUIDialogOptionsCloseAni::None) return FinishClosing();
    if (OptionsCloseAni == ZQUIDialogOptionsCloseAni::Custom) return OnAnimationOut();
    m_DialogAnimationTick = 0;
    m_DialogState = ZQUIDialogState::OnClosing;
}

void ZQUIDialog::OnUpdateDialogCloseAnimation(float seconds)
{
    constexpr float PerSecond = 10;
    m_DialogAnimationTick += seconds * PerSecond;
    const bool isOver = m_DialogAnimationTick > 1;
    ScaleContent(isOver ? 0 : ZQBezier::Bezier3(1, 1, 0, m_DialogAnimationTick));
    if (isOver) FinishClosing();
}

void ZQUIDialog::FinishClosing()
{
    const auto self = shared_from_this(); // overrides go on after their base's, which lets the dialog go
    // Set before the callback can run, so that an OnClose from inside it returns at once.
    m_DialogState = ZQUIDialogState::OnClosed;
    OnClosed();
}

void ZQUIDialog::OnClosed()
{
    if (m_isDestory) return;
    const auto self = shared_from_this(); // the callback may close all dialogs
    SetActive(false);
    try
    {
        // Emptied before the call, so that a nested OnClosed can't run it twice.
        if (const auto completed = std::exchange(m_Onclosed, nullptr)) completed();
    }
    catch (const std::exception& error) // it must still leave the stack, or its mask would block the game
    {
        ZQDebug::LogError("[" + ClassName(typeid(*this)) + ".OnClosed]\n" + error.what());
    }
    // If the callback has queued another dialog, that one is current by now, and this one is
    // retired without bringing back the dialog below.
    ZQUIDialogManager::OnCloseDialog(self);
}

void ZQUIDialog::OnDestory()
{
    m_isDestory = true;
    if (!m_node) return;
    m_node->SetActive(false);
    m_node->Destroy();
}
