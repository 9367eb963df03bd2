/*
 * Presents the energy reserved for the running level as one item of the leave warnings, and lowers
 * that reserve again through Release.
 */
#include "level/popups/leave/ZQ_ActFightConfirmCheck_Thew.h"

#include "level/engine/run/ZQ_FightManager.h"
#include "player/stores/UserEnergy.h"

ZQ_ActFightConfirmItem ZQ_ActFightConfirmCheck_Thew::Unit()
{
    return {.ItemType = ZQ_ActFightConfirmItemType::Thew,
            .Icon = "Assets/Duviriz/UI_Pub/Sprites/icon/heart_icon.png",
            .Count = 1};
}

bool ZQ_ActFightConfirmCheck_Thew::IsAtStake()
{
    return TheEnergy().GetTempThewCostValue() > 0 && !TheEnergy().IsIthewInInfinite();
}

void ZQ_ActFightConfirmCheck_Thew::Release()
{
    // The guard keeps a level that costs no energy from lowering a reserve it has no part in.
    if (ZQ_FightManager::CostsEnergy(TheLevel().CurrentLevel())) TheEnergy().SubtractTempThewCostValue();
}

LostItems ZQ_ActFightConfirmCheck_Thew::OnCheckActConfirmLostItem() const
{
    return IsAtStake() ? LostItems{Unit()} : LostItems{};
}
