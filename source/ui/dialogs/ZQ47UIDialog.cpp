#include "ui/dialogs/ZQ47UIDialog.h"

#include "engine/scene/ComponentClass.h"
#include "framework/core/ZQDebug.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

void ZQ47UIDialog::OnConfig()
{
    m_OptionsShowAni = ZQUIDialogOptionsShowAni::Default;
    m_OptionsShow = ZQUIDialogOptionsShow::HidePrevious;
    m_OptionsClose = ZQUIDialogOptionsClose::RestorePrevious;
}

// Only now is it sure to appear: dialogs that are made ahead, or as a part of another one, take nothing from the player.
void ZQ47UIDialog::OnStart()
{
    m_keyOff.emplace();
    m_currencyState.emplace(CurrencyBarDisplayType(), CurrencyBarAlignment());
    if (m_CanPlayDefaultSound) ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::PopupOpen);
}

void ZQ47UIDialog::OnShow()
{
    ZQUIDialog::OnShow();
    if (m_currencyState && GetCanvas()) m_currencyState->SetOrder(GetCanvas()->Order() + 1);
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
    LetGoOfScreen();
    ZQUIDialog::OnClosed();
}

void ZQ47UIDialog::OnDestory()
{
    LetGoOfScreen();
    ZQUIDialog::OnDestory();
}

void ZQ47UIDialog::LetGoOfScreen()
{
    ZQInputController::RemoveEscapeListener(this);
    m_keyOff.reset();
    m_currencyState.reset();
}

ZQ47UIDialog::CurrencyState::CurrencyState(int displayType, int alignment)
{
    if (CurrencyDisplay::current) m_token = CurrencyDisplay::current->PushState(displayType, alignment);
}

ZQ47UIDialog::CurrencyState::~CurrencyState()
{
    if (CurrencyDisplay::current && m_token >= 0) CurrencyDisplay::current->PopState(m_token);
}

void ZQ47UIDialog::CurrencyState::SetOrder(int order) const
{
    if (CurrencyDisplay::current && m_token >= 0) CurrencyDisplay::current->UpdateSortingOrder(m_token, order);
}

void ZQ47UIRoot::Describe(Description<ZQ47UIRoot>& is) { is.Also<ZQUIRootObject>(); }
REGISTER_COMPONENT(ZQ47UIRoot);

void ZQ47UIRoot::Update()
{
    try
    {
        ZQUIRootObject::Update();
    }
    catch (const std::exception& error)
    {
        ZQDebug::LogError(std::string("A dialog failed: ") + error.what());
    }
}
