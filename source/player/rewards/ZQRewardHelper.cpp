/*
 * Writes a bundle's contents to the player's stores, and separately turns a bundle into a sorted
 * list for display. Granting sends each kind of content to its own place: the wallet, the diamond
 * event, the energy, the items, the avatars or the hooks of the pass and the season. Building a
 * list changes no store, so it can be done before or after a grant.
 */
#include "player/rewards/ZQRewardHelper.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "engine/scene/FieldValue.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/math/ZQMath.h"
#include "framework/util/ZQStringExtensions.h"
#include "player/PlayerHooks.h"
#include "player/rewards/AvatarConfig.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/stores/UserEnergy.h"
#include "player/stores/UserItems.h"
#include "player/stores/UserWallet.h"

#include <algorithm>

using Item = Props::Item;

// ---- granting

void ZQRewardHelper::GrantRewards(const CommomRewardData& reward, int worldId)
{
    // Coins go to the wallet directly, because they belong to a world; diamonds have none and go
    // through the event.
    if (reward.coin > 0) TheWallet().AddCoins(PlayerHooks::WorldOrLatest(worldId), reward.coin);
    if (reward.diamond > 0) ZQEventDispatcher::DoEventAction(GameEvents::AddDiamond, reward.diamond);
    GrantGoldenTicketScore(reward.goldenTicketScore);
    GrantProps(reward.PropsDictionary);
    // Ids that have no config are skipped, and the rest are still unlocked.
    for (const int id : reward.AvatarIds)
        if (const AvatarConfig* avatar = AvatarConfig::Find(id)) avatar->Unlock();
    if (reward.seasonPlacementScore > 0) PlayerHooks::addSeasonScore(reward.seasonPlacementScore);
}

void ZQRewardHelper::GrantProps(const Props& props)
{
    for (const auto& [item, count] : props) GrantSingleProp(item, count);
}

// The item decides what its count means: minutes for energy, seconds for the time items, and
// pieces for everything else.
void ZQRewardHelper::GrantSingleProp(Item item, int count)
{
    if (count <= 0) return;
    // Minutes become seconds here, so 3 adds 180. The product is formed in 64 bits, since from
    // 35,791,395 minutes on it no longer fits an int.
    if (item == Item::UnlimitedEnergyOneMinute)
        TheEnergy().AddIthewTime(ZQMath::Saturate(std::int64_t{count} * 60));
    else if (ZQPropHelper::IsTimeProp(item))
        TheItems().AddItemBuf(item, count);
    else
        TheItems().AddItemCount(item, count);
}

void ZQRewardHelper::GrantGoldenTicketScore(int score)
{
    // Without a running pass the score is dropped, not kept for the next one.
    if (score > 0 && PlayerHooks::isPassRunning()) PlayerHooks::addPassScore(score);
}

// ---- display lists

namespace
{
RewardObject DisplayEntryOf(Item item, int count)
{
    // Energy is an item in the bundle but a currency in the list. Its count stays in minutes.
    if (item == Item::UnlimitedEnergyOneMinute) return {RewardItemType::CurrencyItem, CurrencyType::THEW, 0, count};
    const bool isPack = ZQPropHelper::IsAlbumPackProp(item);
    return {isPack ? RewardItemType::AlbumPack : RewardItemType::Prop, {}, static_cast<int>(item), count};
}
} // namespace

std::vector<RewardObject> ZQRewardHelper::BuildRewardList(const CommomRewardData& reward, int worldId)
{
    std::vector<RewardObject> list;
    for (const int id : reward.AvatarIds) list.push_back({RewardItemType::Avatar, {}, id, 1});
    const RewardObject amounts[] = {
        {RewardItemType::CurrencyItem, CurrencyType::DIAMOND, 0, reward.diamond},
        {RewardItemType::CurrencyItem, CurrencyType::COIN, worldId, reward.coin},
        {RewardItemType::GoldenTicket, {}, 0, reward.goldenTicketScore},
        {RewardItemType::SeasonPlacementScore, {}, 0, reward.seasonPlacementScore},
    };
    // Amounts of 0 or less get no entry.
    std::ranges::copy_if(amounts, std::back_inserter(list), [](const auto& amount) { return amount.mCount > 0; });
    for (const auto& [item, count] : reward.PropsDictionary) list.push_back(DisplayEntryOf(item, count));
    // The key is the weight, then the id for card packs. All others get 0 as second key, so the
    // stable sort keeps their order from the bundle. Diamonds, energy and a pack come out as pack
    // (0), energy (2), diamonds (3).
    std::ranges::stable_sort(list, {}, [](const RewardObject& object) {
        const int within = object.mItemType == RewardItemType::AlbumPack ? object.mRewardID : 0;
        return std::pair(GetRewardSortWeight(object), within);
    });
    return list;
}

// The weight is the entry's position in the table, so moving a row changes the display order.
int ZQRewardHelper::GetRewardSortWeight(const RewardObject& reward)
{
    constexpr std::pair<RewardItemType, CurrencyType> Order[] = {
        {RewardItemType::AlbumPack, {}},
        {RewardItemType::Prop, {}},
        {RewardItemType::CurrencyItem, CurrencyType::THEW},
        {RewardItemType::CurrencyItem, CurrencyType::DIAMOND},
        {RewardItemType::CurrencyItem, CurrencyType::COIN},
        {RewardItemType::GoldenTicket, {}},
        {RewardItemType::SeasonPlacementScore, {}},
    };
    constexpr int Last = 99;
    // Both halves of the pair must match, so entries that aren't currencies need an empty mType.
    // Whatever isn't in the table, such as avatars, gets 99 and ends up last.
    const auto found = std::ranges::find(Order, std::pair(reward.mItemType, reward.mType));
    return found == std::end(Order) ? Last : static_cast<int>(found - Order);
}

std::vector<int> ZQRewardHelper::ParseAvatarIds(std::string_view text)
{
    std::vector<int> ids;
    for (const std::string_view piece : SplitList(text, ','))
    {
        if (piece.empty()) continue;
        // Only the first number of a piece is used; a piece that yields none is logged, and the
        // loop goes on.
        const std::vector<int> id = ZQStringExtensions::SplitToIntList(piece);
        if (id.empty())
            ZQDebug::LogError(Format("头像ID配置格式错误: {0}，应为整数", piece));
        else
            ids.push_back(id[0]);
    }
    return ids;
}
