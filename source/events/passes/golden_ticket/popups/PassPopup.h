#pragma once

#include "framework/time/ZQTimeSystem.h"
#include "popups/PopupBase.h"

class Text;

// The base of the pass's scheduled popups: they count the month down, and close at its end.
class PassPopup : public PopupBase
{
public:
    void Bind(Binder& b) override;
    void OnClosed() override;

protected:
    void OnDataAssigned() override;
    // For a popup that opens outside the queue. It then has a close callback instead.
    void OpenAlone(const char* resourceName, Action<> closed);
    Action<> TakeCloseCallback() { return std::exchange(m_closed, {}); }

private:
    Ref<Text> m_timeLabel;
    Countdown m_countdown;
    Action<> m_closed;
};
