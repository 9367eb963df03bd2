#pragma once

#include "offers/pack/PackPopup.h"

// The base of the pass's scheduled popups. They count the month down, and can also open outside the queue.
class PassPopup : public PackPopup
{
public:
    void OnClosed() override;

protected:
    void OnDataAssigned() override { CloseIn(Config()->GetLeftCountDownTime()); }
    // For a popup that isn't opened by the queue. It then has a callback for when it has closed.
    void OpenAlone(const char* resourceName, Action<> closed);
    Action<> TakeCloseCallback() { return std::exchange(m_closed, {}); }

private:
    Action<> m_closed;
};
