#pragma once

// How long the game lets the player wait: the stretches in which no tap is accepted. One on the currency bar, which stands above
// most shows, doesn't count. The time of an ad isn't the game's, and that of the film is its own.
class Waiting
{
public:
    void AddFrame(); // the last one

    bool IsOver() const { return m_current == 0; } // he can go on
    double Longest() const { return m_longest; }   // stretch, in seconds
    double Total() const { return m_total; }

private:
    double m_current = 0, m_longest = 0, m_total = 0;
};
