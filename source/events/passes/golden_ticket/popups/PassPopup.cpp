#include "events/passes/golden_ticket/popups/PassPopup.h"

#include "engine/ui/Text.h"
#include "popups/schedule/PopupManager.h"
#include "ui/binding/Binder.h"

void PassPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/timeLimited/time_text", m_timeLabel);
}

void PassPopup::OpenAlone(const char* resourceName, Action<> closed)
{
    m_invokeDismissDelegate = false;
    m_closed = std::move(closed);
    SetConfig(PopupManager::Instance().GetPopupDataConfigByResourceName(resourceName));
}

void PassPopup::OnDataAssigned()
{
    m_countdown = ZQTimeSystem::OpenCountdown(
        Config()->GetLeftCountDownTime(), {this, &PassPopup::OnBtn_Close},
        [label = m_timeLabel](std::int64_t seconds) {
            if (label) label->SetText(ZQTimeSystem::TimeSpanFormat(seconds));
        },
        GetNode());
}

void PassPopup::OnClosed()
{
    const Action<> closed = TakeCloseCallback(); // closing may free this dialog
    m_countdown.Close();
    PopupBase::OnClosed();
    closed();
}
