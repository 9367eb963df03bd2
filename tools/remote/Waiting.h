#pragma once

// How long the game lets the player wait: the stretches in which no tap is accepted. A tap that hurries a show counts, but not
// one on the currency bar, which stands above most of them. The time of an ad isn't the game's, and that of the film is its own.
class Waiting
{
public:
    void AddFrame(); // the last one

    bool IsOver() const { return m_isOver; }     // he can go on
    double Longest() const { return m_longest; } // stretch, in seconds
    double Total() const { return m_total; }     // also while a show could be hurried

private:
    bool m_isOver = false;
    double m_current = 0, m_longest = 0, m_total = 0;
};
