/*
 * Carries the shared part of a voyage: its schedule row, its stored flags and the handling of its
 * prizes, while the derived class supplies the ladder, the fall and the payment itself. The
 * in-level flag lies in the user store, so it outlasts a killed game, and SettleUnfinishedLevel
 * can still make the player fall back for it.
 */
#include "events/ladders/voyage/Voyage.h"

#include "level/engine/run/ZQ_FightManager.h"
#include "map/root/SceneSwitcher.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/stores/UserStore.h"
#include "popups/rewards/LateRewards.h"
#include "popups/schedule/PopupManager.h"

ZQKVDataBase& Voyage::Store() { return UserStore(); }
PopupDataConfig* Voyage::Row() const { return PopupManager::Instance().GetPopupDataConfigByResourceName(rowName); }
// A voyage without a schedule row counts as closed.
bool Voyage::IsOpen() const { return Row() && Row()->IsAvailable(); }
void Voyage::OpenMap() const { SceneSwitcher::LoadingEventScene(std::string(NameOf(levelType))); }

bool Voyage::IsOnScreen() const { return TheLevel().FightData() && TheLevel().LevelTypeD() == levelType; }
bool Voyage::IsInLevel() const { return Store().ReadBool(m_keys.inLevel); }
void Voyage::SetInLevel(bool isInLevel) { Store().WriteBool(m_keys.inLevel, isInLevel); }

void Voyage::SettleUnfinishedLevel()
{
    if (!IsInLevel()) return;
    FallBack();
    SetInLevel(false);
}

std::optional<Voyage::Prize> Voyage::ClaimPrize()
{
    const std::optional<Prize> prize = PayPrize();
    // An empty result means that nothing was due, so nothing is reported.
    if (prize)
        QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::EventKitchen, prize->reward.Reward(), m_analyticsMap);
    return prize;
}

void Voyage::Finish()
{
    if (Row()) Row()->SetActivityFinished();
}

// Claims until nothing is due, so PayPrize has to move on with each call, or this would not end.
void Voyage::PayRemaining()
{
    while (const std::optional<Prize> prize = ClaimPrize()) LateRewards::Add(prize->reward);
}

bool Voyage::IsPopupDisplayed() const { return Store().ReadBool(m_keys.popupDisplayed); }
void Voyage::SetPopupDisplayed(bool isDisplayed) { Store().WriteBool(m_keys.popupDisplayed, isDisplayed); }
