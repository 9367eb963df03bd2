#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "player/rewards/RewardObject.h"
#include "ui/binding/ZQUIObject.h"

// Flies the coins and diamonds of a win into the currency bar, whose frozen numbers count up as they land. Without the bar
// nothing flies.
class WinRewardFlights final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;

    struct Flight
    {
        Vec2 from;
        int amount = 0;
        int before = 0; // the number that the bar shows now
    };
    Task<> OnPlayAwardAnimation_Coin(Flight flight);
    Task<> OnPlayAwardAnimation_Diamond(Flight flight);

private:
    struct Kind;
    Task<> Fly(Kind kind, Flight flight);

    Ref<Node> m_Prefab_Coin_ani, m_Prefab_Diamond_ani;
};
