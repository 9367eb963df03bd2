/*
 * Moves the player's row through the steps of a climb. Each step is a coroutine that ends about
 * when its motion does, so awaiting them in turn keeps them in order.
 */
#include "events/races/screens/Leaderboard.h"

#include "engine/animation/Tween.h"
#include "engine/time/Clock.h"

Task<> Leaderboard::Lift(Node& row)
{
    constexpr float LiftedScale = 1.1f;
    Tween(row).Then(ScaleTo(row, row.Scale() * LiftedScale), LiftSeconds, Ease::InOutQuart);
    co_await Seconds(LiftSeconds);
}

Task<> Leaderboard::Bounce(Node& row, Vec2 scale)
{
    constexpr float Down = 0.15f, Up = 0.1f, Back = 0.1f;
    Tween(row)
        .Then(ScaleTo(row, scale * 0.98f), Down, Ease::InOutQuart)
        .Then(ScaleTo(row, scale * 1.02f), Up, Ease::InOutQuart)
        .Then(ScaleTo(row, scale), Back, Ease::InOutQuart);
    co_await Seconds(Down + Up + Back);
}

Task<> Leaderboard::CountRank(int from, int to, float seconds)
{
    for (float time = 0; time < seconds; time += Clock::Delta())
    {
        // From 8 to 3, the halfway value 5.5 is rounded to 6.
        const float way = Eased(Ease::InOutQuart, time / seconds);
        _playerItem->SetRank(
            static_cast<int>(std::lround(static_cast<float>(from) + static_cast<float>(to - from) * way)));
        co_await NextFrame();
    }
    // The loop ends before the full way is reached, and doesn't run at all for zero seconds, so
    // the exact rank is set here.
    _playerItem->SetRank(to);
}
