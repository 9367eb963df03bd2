/*
 * Keeps the wheel's slots and prices, takes payment for a spin and grants what it wins. BuySpin
 * asks GetWheelCost for the price, settles it, counts the spin and calls Draw, while SpinForAd
 * goes straight to Draw and leaves price and count alone. The time of the last free spin and the
 * count of spins are kept in UserStore, and together they decide the next price. Draw grants the
 * reward before it returns, so a caller only has to show it.
 */
#include "events/passes/lucky_wheel/LuckWheelDataManager.h"

#include "config/AddressableAssetManager.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Random.h"
#include "framework/math/WeightedRandom.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/PlayerHooks.h"
#include "player/rewards/RewardClaim.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/stores/UserStore.h"

#include <algorithm>

namespace
{
// Turns a slot's row into a reward. An item row with prop 0 gets a random booster, picked anew on
// each call, so a spin must call this just once.
CommomRewardData RewardOf(const WheelRewardConfig& slot)
{
    using Kind = Enum_WheelRewardConfig_RewardType;
    using enum Props::Item;
    using ZQPropHelper::Boosters;
    switch (slot.RewardType)
    {
    case Kind::Diamonds: return {.diamond = slot.value};
    case Kind::Coins: return {.coin = slot.value};
    case Kind::UnlimitedEnergy: return {.PropsDictionary = {{UnlimitedEnergyOneMinute, slot.value}}};
    case Kind::Item: break;
    }
    const Props::Item item =
        slot.prop != 0 ? Props::Item{slot.prop} : Boosters[Random::Int(0, static_cast<int>(std::size(Boosters)))].base;
    return {.PropsDictionary = {{item, slot.value}}};
}

// Meant for a paid price only: whatever isn't diamonds is reported as coins.
void ReportPrice(const LuckWheelDataManager::WheelCost& price)
{
    using Type = QTRParam::Type;
    QTRPro_SGameEvent::SendEvent_ResourceUse(
        QTRParam()
            .SetResSourcePosition(QTRParam::Use::WheelSpin)
            .AddResouce(price.type == CurrencyType::DIAMOND ? Type::Diamond : Type::Coin, price.cost));
}
} // namespace

void LuckWheelDataManager::Init()
{
    const auto rows = AddressableAssetManager::Instance().GetRows<WheelRewardConfig>();
    m_wheelRewardConfigs.assign(rows.begin(), rows.end());
    // The position in this list is the slot number that Draw returns and that the dialog places on
    // the wheel, so the order has to be fixed.
    std::ranges::sort(m_wheelRewardConfigs, {}, &WheelRewardConfig::id);
}

float LuckWheelDataManager::PercentOf(const WheelRewardConfig& slot) const
{
    int all = 0;
    for (const WheelRewardConfig& other : m_wheelRewardConfigs) all += other.probability;
    // With weights 1, 3 and 4, the second slot gets 100 * 3 / 8 = 37.5. If all weights are 0 the
    // result is 0 instead of a division by zero.
    return all > 0 ? 100 * static_cast<float>(slot.probability) / static_cast<float>(all) : 0;
}

bool LuckWheelDataManager::LuckyWheelAvailable() const
{
    return PlayerHooks::levelStars(EnableWorld, EnableKitchen, EnableLevel) > 0;
}

bool LuckWheelDataManager::IsFreeChanceAvailable() const
{
    // Without a valid network time no spin is free, however long ago the last one was.
    if (!ZQTimeSystem::IsNetworkTimeValid() || !LuckyWheelAvailable()) return false;
    return StoredMoment(UserStore().ReadLong(LatestFreeObtainKey)).IsLongerAgoThan(ZQTimeSystem::SecondsPerDay);
}

void LuckWheelDataManager::RestartPrices() const
{
    if (IsFreeChanceAvailable() && UserStore().ReadInt(WheelCountKey) != 0) UserStore().WriteInt(WheelCountKey, 0);
}

LuckWheelDataManager::WheelCost LuckWheelDataManager::GetWheelCost() const
{
    if (IsFreeChanceAvailable()) return {};
    // A free spin is counted too. After it the count is 1 and the next spin costs 1000 coins; from
    // a count of 2 on, it is 50 diamonds.
    switch (UserStore().ReadInt(WheelCountKey))
    {
    case 0: return {CurrencyType::COIN, 500};
    case 1: return {CurrencyType::COIN, 1000};
    default: return {CurrencyType::DIAMOND, 50};
    }
}

std::int64_t LuckWheelDataManager::GetFreeChanceCountDownTime() const
{
    const std::int64_t elapsed = ZQTimeSystem::GetTimeStamp() - UserStore().ReadLong(LatestFreeObtainKey);
    // A stored time that lies ahead of the clock counts as just now, so the result stays within a
    // day. 100 seconds after a free spin it is 86300; once the day has passed it turns negative.
    return ZQTimeSystem::SecondsPerDay - std::max<std::int64_t>(elapsed, 0);
}

void LuckWheelDataManager::UpdateFreeObtainTime() const
{
    UserStore().WriteLong(LatestFreeObtainKey, ZQTimeSystem::GetTimeStamp());
}

void LuckWheelDataManager::IncreaseWheelSuccessCount() const
{
    UserStore().WriteInt(WheelCountKey, UserStore().ReadInt(WheelCountKey) + 1);
}

// ---- spinning

std::optional<LuckWheelDataManager::Spin> LuckWheelDataManager::BuySpin()
{
    const WheelCost price = GetWheelCost();
    // Checked before any payment, so an empty table costs the player nothing.
    if (m_wheelRewardConfigs.empty()) return {};
    if (price.type == CurrencyType::NONE)
    {
        // Has to come before the new time is stored. RestartPrices acts only while the free spin
        // is available, and UpdateFreeObtainTime ends that.
        RestartPrices();
        UpdateFreeObtainTime();
    }
    else if (RewardClaim::Charge({.diamond = price.type == CurrencyType::DIAMOND ? price.cost : 0,
                                  .coin = price.type == CurrencyType::COIN ? price.cost : 0}))
        ReportPrice(price);
    else
        return {};
    // Reached only when the spin was free or the charge went through, so a failed payment leaves
    // the count as it was.
    IncreaseWheelSuccessCount();
    return Draw();
}

std::optional<LuckWheelDataManager::Spin> LuckWheelDataManager::SpinForAd() { return Draw(); }

std::optional<LuckWheelDataManager::Spin> LuckWheelDataManager::Draw() const
{
    if (m_wheelRewardConfigs.empty()) return {};
    std::vector<int> weights;
    for (const WheelRewardConfig& slot : m_wheelRewardConfigs) weights.push_back(slot.probability);
    // The index fits both lists, because the weights were copied row by row without leaving any
    // out.
    const int slot = WeightedRandom::GetRandomWeightedIndex(UserStore(), weights, "LuckWheel");
    const WheelRewardConfig& row = m_wheelRewardConfigs[slot];
    // The reward is granted here, before the wheel turns, so it doesn't depend on the dialog
    // staying open.
    Spin spin{slot, RewardClaim::Grant(RewardOf(row))};
    if (row.RewardType != Enum_WheelRewardConfig_RewardType::UnlimitedEnergy)
        QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::Wheel, spin.receipt.Reward());
    return spin;
}
