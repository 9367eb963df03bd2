#include "level/popups/leave/LeaveWarning.h"

#include "engine/ui/Layout.h"
#include "popups/currency/CurrencyGuards.h"

void LeaveWarning::Bind(Binder& b)
{
    b.Node("Bg", m_frame);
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
    constexpr float BelowTheCurrencyBar = 12;
    if (resume) co_return;
    co_await m_loss->Show(data.items);
    if (m_loss->ExtraHeight() == 0) co_return;
    m_frame->SetSize(m_frame->Size() + Vec2{0, m_loss->ExtraHeight()});
    m_frame->SetAt(m_frame->At() - Vec2{0, BelowTheCurrencyBar});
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
