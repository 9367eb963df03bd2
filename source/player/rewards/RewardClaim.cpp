/*
 * Turns a reward into saved goods and a receipt. A claim converts the bundle, checks the price,
 * runs the mark, charges, and then passes the bundle to Grant, which anything free of a mark can
 * also call directly. Grant hands the goods to ZQRewardHelper but pays coins and diamonds itself
 * through events, and the receipt keeps the full bundle for display.
 */
#include "player/rewards/RewardClaim.h"

#include "framework/database/SaveStep.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/math/ZQMath.h"
#include "player/PlayerHooks.h"
#include "player/rewards/AvatarConfig.h"
#include "player/rewards/ZQRewardHelper.h"
#include "player/stores/GUserData.h"
#include "player/stores/UserWallet.h"

#include <algorithm>

namespace
{
bool CanPay(const RewardClaim::Price& price)
{
    return TheWallet().Diamonds() >= price.diamond && TheWallet().Coins(PlayerHooks::latestLevel().world) >= price.coin;
}

std::vector<int> OwnedAmong(std::vector<int> avatarIds)
{
    // Ids without a config are dropped as well, so they earn no diamonds.
    std::erase_if(avatarIds, [](int id) {
        const AvatarConfig* avatar = AvatarConfig::Find(id);
        return !avatar || !avatar->IsUnlocked();
    });
    return avatarIds;
}
} // namespace

bool RewardClaim::Charge(Price price)
{
    if (!CanPay(price)) return false;
    if (price.diamond > 0) ZQEventDispatcher::DoEventAction(GameEvents::AddDiamond, -price.diamond);
    if (price.coin > 0) ZQEventDispatcher::DoEventAction(GameEvents::AddCoin, -price.coin);
    return true;
}

RewardClaim::Mark RewardClaim::Once(std::string key) { return Once(GUserData::Instance(), std::move(key)); }

RewardClaim::Mark RewardClaim::Once(PlayerStore& store, std::string key)
{
    return [&store, key = std::move(key)] {
        // The flag is both the check and the record: a second call finds it set and refuses.
        if (store.GetDataBase().ReadBool(key)) return false;
        store.GetDataBase().WriteBool(key, true);
        return store.GetDataBase().ReadBool(key); // a key that the store refuses could be claimed without end
    };
}

std::optional<RewardReceipt> RewardClaim::Claim(const CommomRewardData& reward, const Mark& mark, Price price)
{
    // Lives until the function returns, so it spans the mark, the charge and the grant.
    const SaveStep step;
    // Converted first: the mark may end the very event whose tickets or score the reward holds.
    CommomRewardData converted = CommomRewardData::BuildRewardData(reward);
    // The price is checked before the mark, because the mark writes: a player who can't pay must
    // not lose the claim.
    if (!CanPay(price) || !mark()) return std::nullopt;
    Charge(price);
    return Grant(std::move(converted));
}

RewardReceipt RewardClaim::Grant(CommomRewardData reward)
{
    if (!PlayerHooks::isPassRunning()) reward.goldenTicketScore = 0;
    // Must run before GrantRewards, which unlocks the bundle's avatars; afterwards new ones would
    // count as owned too.
    std::vector<int> exchanged = OwnedAmong(reward.AvatarIds);

    CommomRewardData goods = reward;
    // Taking the currencies out of `goods` keeps GrantRewards from paying them a second time.
    // Negative amounts become 0.
    const int coins = std::max(std::exchange(goods.coin, 0), 0);
    const std::int64_t diamonds = std::max(std::exchange(goods.diamond, 0), 0);
    ZQRewardHelper::GrantRewards(goods);
    // The currency events come last, and even with 0, because they hand the stores to the cloud save.
    ZQEventDispatcher::DoEventAction(GameEvents::AddCoin, coins);
    // With 20 diamonds and two avatars already owned, this pays 20 + 2 * 50 = 120.
    ZQEventDispatcher::DoEventAction(GameEvents::AddDiamond,
                                     ZQMath::Saturate(diamonds + std::ssize(exchanged) * DiamondsPerOwnedAvatar));
    return RewardReceipt::AlreadyGranted(std::move(reward), std::move(exchanged));
}
