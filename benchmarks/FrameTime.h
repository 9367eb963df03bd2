/*
 * The step, in seconds, that most benchmarks here advance per frame.
 */
#pragma once

constexpr double FrameTime = 1.0 / 60;
