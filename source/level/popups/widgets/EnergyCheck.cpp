/*
 * Checks whether the player's energy allows a play, and shows a tip when no refill dialog opens.
 */
#include "level/popups/widgets/EnergyCheck.h"

#include "player/stores/UserEnergy.h"
#include "ui/tips/FloatTips.h"

bool EnergyCheck::CanPlay() { return TheEnergy().HaveEnoughIthewToPlay(); }

void EnergyCheck::OfferRefill(Action<> play)
{
    constexpr int OutOfEnergy = 9100115;
    if (!showEnergyDialog(std::move(play))) FloatTips::ShowTips(OutOfEnergy);
}
