#pragma once

#include <chrono>

// Guard: the player waits for a service. Touches and the back key are blocked while any of these lives, but never for
// longer than it says, so a service that doesn't answer can't lock the game. The newest one's message is shown.
class WaitOverlay
{
public:
    static constexpr int OneMoment = 9200025, NoMessage = 0;

    explicit WaitOverlay(std::chrono::seconds longest, int messageId = OneMoment);
    ~WaitOverlay();
    WaitOverlay(const WaitOverlay&) = delete;
    WaitOverlay& operator=(const WaitOverlay&) = delete;

    // Its time begins anew, also if it is over: the player is still at work on a screen of the phone's.
    void StartAgain();

private:
    friend class OperationLoading;

    int m_messageId;
    std::chrono::seconds m_longest;
    double m_end = 0;
};
