#include "level/popups/leave/LeaveWarning.h"

#include "popups/currency/CurrencyGuards.h"

void LeaveWarning::Bind(Binder& b)
{
    b.Node("Bg/in", m_loss);
    b.Node("Bg/btn_close", m_btn_close);
    b.Node("Bg/btn_continue", m_btn_continue);
    b.CloseButton("Bg/btn_close", this);
    b.CloseButton("Bg/btn_continue", this);
    b.Button("Bg/btn_quit", [this] { LeaveChecks::Quit(data); });
    m_restart.Bind(b, "Bg/btn_continue_ad", "Bg/btn_replay");
}

Task<> LeaveWarning::OnLoadRes(bool resume)
{
    if (!resume) co_await m_loss->Show(data.items);
}

void LeaveWarning::OnShow()
{
    ZQ47UIDialog::OnShow();
    const bool canRestart = RestartOffer::AdTypeRestart();
    m_restart.Show(canRestart); // in the place of Continue
    m_btn_close->SetActive(canRestart);
    m_btn_continue->SetActive(!canRestart);
}

int LeaveWarning::CurrencyBarDisplayType() const
{
    return RestartOffer::AdTypeRestart() ? static_cast<int>(CurrencyType::DIAMOND) : CurrencyDisplay::None;
}

int LeaveWarning::CurrencyBarAlignment() const { return static_cast<int>(Corner::MiddleRight); }
