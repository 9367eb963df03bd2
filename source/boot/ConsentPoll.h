#pragma once

// Asks the phone once a second whether the player's privacy consent is known, and gives up after thirty tries.
class ConsentPoll
{
public:
    void Update(float seconds);

    bool IsAnswered() const { return UMPStatusCode > UMPStatusWaiting; }
    bool HasTimedOut() const { return m_UMPWaitTime >= m_UMPTimeoutThreshold; }
    bool MustAskInGame() const { return UMPStatusCode == AskInGame; }
    bool AllowsAds() const { return UMPStatusCode == Obtained || UMPStatusCode == NotRequired; }

private:
    static constexpr int UMPStatusWaiting = 0, AskInGame = 1, Obtained = 3, NotRequired = 4;
    static constexpr int m_UMPTimeoutThreshold = 30;

    int UMPStatusCode = UMPStatusWaiting;
    float m_UMPCheckTick = 0; // seconds since the last poll
    int m_UMPWaitTime = 0;    // polls without an answer
};
