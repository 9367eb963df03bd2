/*
 * Keeps the diamonds, the start of their term and the price tier in the player's main store, and
 * works out the rest at each call. IncreaseDiamond starts the term with the first deposit, and the
 * tier decides target, capacity and product. An expired bank reads as empty at once, but its
 * entries stay until the next deposit or SetPiggyBankFinished clears them. For a purchase,
 * KeepForPurchase notes the amount, DiamondsToPay reads it, and EndPurchase deletes it, so the
 * payment must be worked out before the end.
 */
#include "offers/piggy_bank/PiggyBankManager.h"

#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/ClockHooks.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "offers/piggy_bank/PiggyBankTips.h"
#include "player/stores/UserStore.h"
#include "popups/schedule/PopupManager.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/ProductFamily.h"
#include "shop/strategy/OfferStrategy.h"

#include <algorithm>

namespace
{
using Tier = PiggyBankManager::ZQPiggyBankTierConfig;

// The order counts: GetCurrentTierConfig takes phase 1 from the first row and phase 3 from the
// last.
constexpr Tier TierConfigs[] = {{"com.velkomarun.piggybank4.299", 36, 12, 180, 270},
                                {"com.velkomarun.piggybank2.499", 66, 17, 350, 450},
                                {"com.velkomarun.piggybank5.699", 92, 24, 460, 630}};

// In the player's main store.
constexpr const char* KEY_STORED_DIAMOND_TIMESTAMP = "KEY_STORED_DIAMOND_TIMESTAMP"; // of the first deposit
constexpr const char *KEY_STORED_DIAMOND_COUNT = "KEY_STORED_DIAMOND_COUNT",
                     *KEY_PURCHASEABLE_DISPLAYED = "KEY_PURCHASEABLE_DISPLAYED",
                     *KEY_MAX_CAPACITY_DISPLAYED = "KEY_MAX_CAPACITY_DISPLAYED",
                     *KEY_LOCKED_PAY_PHASE = "KEY_PIGGYBANK_LOCKED_PAY_PHASE",
                     *KEY_LOCKED_PAY_PHASE_TIMESTAMP = "KEY_PIGGYBANK_LOCKED_PAY_PHASE_TIMESTAMP",
                     *Key_PiggyBank_Last_Progress = "Key_PiggyBank_Last_Progress",
                     *KEY_IN_SALE = "KEY_PIGGYBANK_IN_SALE"; // the diamonds that a pending purchase will pay

ZQKVDataBase& Store() { return UserStore(); }

// What is left of the four days that began then. None before they begin, and while nobody knows when that was.
std::optional<std::int64_t> SecondsLeftFrom(const char* key)
{
    // The added second lets the last one run out in full: 345600 seconds after the start, 1 is
    // left of four days, and a second later 0.
    constexpr std::int64_t Cycle =
        PiggyBankManager::CYCLE_DAYS * ZQTimeSystem::SecondsPerDay + 1; // over after the last
    const std::int64_t stored = Store().ReadLong(key);
    const StoredMoment start(stored);
    if (stored == 0 || start.IsInDoubt()) return std::nullopt;
    // No span can be measured from a wrong clock's start, so the full term is reported until
    // ForgetWrongClock has replaced it.
    return start.IsFromWrongClock() ? Cycle : Cycle - start.SecondsSince();
}

// What a wrong clock has begun begins now.
void ForgetWrongClock()
{
    for (const char* key : {KEY_STORED_DIAMOND_TIMESTAMP, KEY_LOCKED_PAY_PHASE_TIMESTAMP})
        if (StoredMoment(Store().ReadLong(key)).IsFromWrongClock())
            Store().WriteLong(key, ZQTimeSystem::GetTimeStamp());
}

// On the device's clock alone, a bank that looks expired is kept.
bool HasExpired()
{
    // An unknown start counts as one second left, and so as not expired.
    return SecondsLeftFrom(KEY_STORED_DIAMOND_TIMESTAMP).value_or(1) <= 0 && ZQTimeSystem::IsNetworkTimeValid();
}

// KEY_IN_SALE is left alone, so that a purchase still pending can be paid in full after the bank
// is gone.
void ForgetBank()
{
    Store().WriteInt(KEY_STORED_DIAMOND_COUNT, 0);
    for (const char* key : {KEY_STORED_DIAMOND_TIMESTAMP, KEY_LOCKED_PAY_PHASE, KEY_LOCKED_PAY_PHASE_TIMESTAMP,
                            Key_PiggyBank_Last_Progress})
        Store().Delete(key);
    PiggyBankManager::SetPurchaseableDisplayed(false);
    PiggyBankManager::SetMaxCapacityDisplayed(false);
}
} // namespace

// Run when the server's time arrives, which gives the new starts a clock to go by.
PLUG_IN(PiggyBankClock) { ClockHooks::onServerTime.Add("PiggyBank", ForgetWrongClock); }

void PiggyBankManager::Init()
{
    m_popupDataConfig = PopupManager::Instance().GetPopupDataConfigByResourceName("PiggyBank");
}

// ---- the tier

int PiggyBankManager::CalcPayLevelPhase() { return static_cast<int>(OfferStrategy::CurrentPayTier()); }

// Zero means that no lock holds. A lock whose start is unknown does not hold either.
int PiggyBankManager::GetUnexpiredLockedPhase()
{
    const int phase = Store().ReadInt(KEY_LOCKED_PAY_PHASE);
    return phase > 0 && SecondsLeftFrom(KEY_LOCKED_PAY_PHASE_TIMESTAMP).value_or(0) > 0 ? phase : 0;
}

int PiggyBankManager::GetLockedPayPhase()
{
    const int locked = GetUnexpiredLockedPhase();
    return locked > 0 ? locked : CalcPayLevelPhase();
}

void PiggyBankManager::CacheTierConfig()
{
    // A lock that still holds is not renewed, or each opening of the dialog would lengthen it.
    if (GetUnexpiredLockedPhase() > 0) return;
    Store().WriteInt(KEY_LOCKED_PAY_PHASE, CalcPayLevelPhase());
    Store().WriteLong(KEY_LOCKED_PAY_PHASE_TIMESTAMP, ZQTimeSystem::GetTimeStamp());
    // The percentage belonged to the former tier's target and capacity.
    Store().Delete(Key_PiggyBank_Last_Progress);
}

// An unlocked phase comes straight from the pay tier and may lie outside the table: 0 is taken as
// 1, and 5 as 3.
const Tier& PiggyBankManager::GetCurrentTierConfig() { return TierConfigs[std::clamp(GetLockedPayPhase(), 1, 3) - 1]; }

Tier PiggyBankManager::GetTierConfigByProductID(std::string_view productId)
{
    const auto* found = std::ranges::find(TierConfigs, productId, &Tier::ProductId);
    // An id that is in no row gives a default Tier.
    return found == std::end(TierConfigs) ? Tier() : *found;
}

// ---- the diamonds

std::int64_t PiggyBankManager::SecondsLeft()
{
    // Here an unknown start means no time to show, while HasExpired lets the diamonds stay.
    return std::max<std::int64_t>(SecondsLeftFrom(KEY_STORED_DIAMOND_TIMESTAMP).value_or(0), 0);
}

int PiggyBankManager::GetCurrentStorageDiamond()
{
    const int stored = Store().ReadInt(KEY_STORED_DIAMOND_COUNT);
    return HasExpired() ? 0 : std::min(stored, GetMaxDiamondCount()); // the tier may have changed
}

void PiggyBankManager::EmptyExpired()
{
    if (HasExpired()) ForgetBank();
}

int PiggyBankManager::GetDiamondPerLevel(int currentDiamond)
{
    const Tier& tier = GetCurrentTierConfig();
    // The rate changes on reaching the target: with a target of 100, a bank of 99 still gets the
    // first rate, one of 100 the second.
    return currentDiamond < tier.PurchaseTarget ? tier.DiamondBeforeTarget : tier.DiamondAfterTarget;
}

void PiggyBankManager::IncreaseDiamond(int count)
{
    if (count < 0) return;
    // Comes before the amount is read. An expired bank would read 0 anyway, but its old flags and
    // progress would pass to the new one.
    EmptyExpired();
    const int stored = GetCurrentStorageDiamond();
    // Later deposits do not move the start, so they win no extra time.
    if (stored == 0) Store().WriteLong(KEY_STORED_DIAMOND_TIMESTAMP, ZQTimeSystem::GetTimeStamp());
    // What goes over the capacity is lost: with room for 200, 190 and 24 make 200.
    Store().WriteInt(KEY_STORED_DIAMOND_COUNT, std::min(stored + count, GetMaxDiamondCount()));
}

bool PiggyBankManager::ConllectDiamondAvailable() { return !PiggyBankTips::NeedShowTips(); }

// ---- its purchase

const ShopDataConfig* PiggyBankManager::GetCurrentAvailableShopData()
{
    return ShopDataManager::Instance().GetProductByProductID(GetCurrentTierConfig().ProductId);
}

std::string PiggyBankManager::GetCurrentPriceString()
{
    const ShopDataConfig* product = GetCurrentAvailableShopData();
    return product ? product->GetPriceString() : "";
}

void PiggyBankManager::KeepForPurchase() { ProductFamilies::KeepPromise(KEY_IN_SALE, GetCurrentStorageDiamond()); }

int PiggyBankManager::DiamondsToPay(const ShopDataConfig& product)
{
    // The largest wins, so expiry during the payment costs the player nothing: a product of 100,
    // an expired bank and a note of 150 pay 150.
    return std::max({product.diamond, GetCurrentStorageDiamond(), Store().ReadInt(KEY_IN_SALE)});
}

void PiggyBankManager::EndPurchase()
{
    Store().Delete(KEY_IN_SALE);
    SetPiggyBankFinished();
}

void PiggyBankManager::SetPiggyBankFinished()
{
    // There may be no row of that name, and the bank is emptied all the same.
    if (m_popupDataConfig) m_popupDataConfig->SetActivityFinished();
    ForgetBank();
    // Sent after the bank is emptied, so that listeners find the new state.
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}

// ---- what the player has seen

bool PiggyBankManager::IsPurchaseableDisplayed() { return Store().ReadBool(KEY_PURCHASEABLE_DISPLAYED); }
// A flag lasts until ForgetBank clears it, so each stage can be news once more for the next bank.
void PiggyBankManager::SetPurchaseableDisplayed(bool displayed)
{
    Store().WriteBool(KEY_PURCHASEABLE_DISPLAYED, displayed);
}
bool PiggyBankManager::IsMaxCapacityDisplayed() { return Store().ReadBool(KEY_MAX_CAPACITY_DISPLAYED); }
void PiggyBankManager::SetMaxCapacityDisplayed(bool displayed)
{
    Store().WriteBool(KEY_MAX_CAPACITY_DISPLAYED, displayed);
}
float PiggyBankManager::GetLastProgress() { return Store().ReadFloat(Key_PiggyBank_Last_Progress); }
void PiggyBankManager::SetLastProgress(float percent) { Store().WriteFloat(Key_PiggyBank_Last_Progress, percent); }
