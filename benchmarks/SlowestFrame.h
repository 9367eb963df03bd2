#pragma once

#include "Driver.h"
#include "NoPainter.h"
#include "engine/drawing/Drawing.h"

#include <chrono>

// Draws the frames that a driver plays, and times them. By the wall clock, because several cores decode the pictures.
class SlowestFrame
{
public:
    void WatchFromHere(Driver& driver)
    {
        m_start = Clock::now();
        driver.afterFrame = [this] {
            Drawing::DrawScene(m_painter);
            m_slowest = std::max(m_slowest, Clock::now() - m_start);
            m_start = Clock::now();
        };
    }
    double Milliseconds() const { return std::chrono::duration<double, std::milli>(m_slowest).count(); }

private:
    using Clock = std::chrono::steady_clock;

    NoPainter m_painter;
    Clock::time_point m_start;
    Clock::duration m_slowest{};
};
