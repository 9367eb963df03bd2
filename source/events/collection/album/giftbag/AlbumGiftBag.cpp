/*
 * Keeps the purchase of the gift bag in the player's store and pays out what belongs to it. The
 * stored product id is the centre: an empty one means that no bag is bought, and otherwise it
 * decides the current product and its extra rewards. A payment first settles the bag before it and
 * then records the new id and date. The extra rewards are claimed one by one, or paid in one sum
 * by SettleGiftBag, which also clears the purchase and makes room for the next.
 */
#include "events/collection/album/giftbag/AlbumGiftBag.h"

#include "engine/base/Format.h"
#include "events/collection/album/AlbumCollectionKeys.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "framework/core/ZQDebug.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "framework/time/ZQWeeklyRefreshHelper.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"
#include "popups/rewards/LateRewards.h"
#include "shop/products/ShopDataManager.h"
#include "shop/strategy/OfferStrategy.h"

using namespace AlbumCollectionKeys;

namespace
{
// Whole days only: the time of the purchase is not kept.
constexpr std::string_view DateFormat = "yyyyMMdd";

// By tier.
constexpr std::string_view Products[] = {"com.velkomarun.albumcollection.399", "com.velkomarun.albumcollection.799",
                                         "com.velkomarun.albumcollection.1499"};

CommomRewardData SumOf(const AlbumGiftBag::GiftBagRows& rows)
{
    CommomRewardData reward;
    for (const AlbumGiftBagConfig* row : rows) reward = reward + row->GetRewardData();
    return reward;
}
} // namespace

const ShopDataConfig* AlbumGiftBag::GetCurrentPackConfig() const
{
    const ShopDataManager& shop = ShopDataManager::Instance();
    // A bought bag stays the current one, even if the player's pay tier changes afterwards.
    if (IsGiftBagPurchased()) return shop.GetProductByProductID(GetPurchasedGiftPackId());
    ZQDebug::Log(Format("用户当前付费金额:{0}", OfferStrategy::PaidInLastWeek()));
    // The tiers count from 1 and the table from 0, so tier 2 gives Products[1].
    return shop.GetProductByProductID(Products[static_cast<int>(OfferStrategy::CurrentPayTier()) - 1]);
}

int AlbumGiftBag::GiftBagTierOf(const ShopDataConfig& product)
{
    // The reverse of that lookup: the product at index 1 has tier 2. One that is not in the table
    // gives 4, which is no tier.
    return static_cast<int>(std::ranges::find(Products, product.product_id_internal) - Products) + 1;
}

bool AlbumGiftBag::IsOnOffer(const ShopDataConfig& product) const
{
    // Compares addresses, so the product has to be the shop's own entry and not a copy of it.
    return TheAlbum().IsAlbumActivityAvailable() && GetCurrentPackConfig() == &product;
}

std::string AlbumGiftBag::GetPurchasedGiftPackId() const { return Store().ReadString(GiftBag); }

void AlbumGiftBag::UpdatePurchasedGiftPackId(const std::string& giftPackId) const
{
    Store().WriteString(GiftBag, giftPackId);
    UpdatePurchaseDate();
}

void AlbumGiftBag::UpdatePurchaseDate() const
{
    Store().WriteString(GiftBagDate, ZQTimeSystem::GetCurrentDateTime().ToText(DateFormat));
}

DateTime AlbumGiftBag::GetUpdatePurchaseDate() const
{
    // A date that is missing or can't be read becomes the default DateTime, which
    // PurchaseActionCrossesCycles takes as no purchase.
    return DateTime::Parse(Store().ReadString(GiftBagDate), DateFormat).value_or(DateTime());
}

bool AlbumGiftBag::PurchaseActionCrossesCycles() const
{
    constexpr int Wednesday = 3, Saturday = 6;
    const DateTime bought = GetUpdatePurchaseDate();
    if (bought == DateTime()) return false;
    // A bag bought on a Thursday counts as crossed from Saturday on, one bought on a Sunday from
    // Wednesday on. A stored date that comes from a wrong clock counts as crossed too.
    return StoredMoment(ZQTimeSystem::TimeStampOf(bought)).IsFromWrongClock() ||
           ZQWeeklyRefreshHelper::CheckMultiDayWeeklyRefresh(bought, {Wednesday, Saturday});
}

AlbumGiftBag::GiftBagRows AlbumGiftBag::GetGiftBagExtraRewardConfigs(std::string_view refPackId) const
{
    GiftBagRows rows;
    // The result points into the manager's table, so it is good only as long as that table is.
    for (const AlbumGiftBagConfig& row : TheAlbum().GiftBagConfigs())
        if (row.ref_product_id == refPackId) rows.push_back(&row);
    return rows;
}

AlbumGiftBag::GiftBagRows AlbumGiftBag::GetNotObtainedGiftBagReward() const
{
    GiftBagRows rows = GetGiftBagExtraRewardConfigs(GetPurchasedGiftPackId());
    std::erase_if(rows, [](const AlbumGiftBagConfig* row) { return row->IsRewardObtained(); });
    return rows;
}

// The namespace is written out because the member function of the same name hides the key.
bool AlbumGiftBag::ExtraRewardUnlocked() const { return Store().ReadBool(AlbumCollectionKeys::ExtraRewardUnlocked); }
void AlbumGiftBag::SetExtraRewardUnlocked(bool unlocked) const
{
    Store().WriteBool(AlbumCollectionKeys::ExtraRewardUnlocked, unlocked);
}

std::optional<RewardReceipt> AlbumGiftBag::ClaimExtraReward(const AlbumGiftBagConfig& row) const
{
    const ShopDataConfig* bag = GetCurrentPackConfig();
    // Only rows of the bag that was bought can be claimed, not those of another size or before the
    // purchase.
    if (!bag || row.ref_product_id != GetPurchasedGiftPackId()) return std::nullopt;
    // The claim is tied to the row's own key, so that a row pays only once. Without a receipt
    // nothing is reported below.
    const auto receipt =
        RewardClaim::Claim(row.GetRewardData(), RewardClaim::Once(GUserActivityData::Instance(), row.RewardKey()));
    if (!receipt) return std::nullopt;
    QTRParam record;
    record.SetResSourcePosition(QTRParam::Get::InAppPurchase).PurchaseID(bag->GetChannelProductID());
    QTRPro_SGameEvent::AddBundle(record, receipt->Reward());
    QTRPro_SGameEvent::SendEvent_ResourceGet(std::move(record));
    return receipt;
}

std::optional<RewardReceipt> AlbumGiftBag::SettleGiftBag() const
{
    const GiftBagRows rows = GetNotObtainedGiftBagReward();
    // With nothing left to pay the purchase is still cleared, so the bag can be offered again.
    if (rows.empty())
    {
        ResetPurchaseData();
        return std::nullopt;
    }
    // If one of three rows was claimed, the other two are paid as one sum. The sum is made first,
    // and the purchase is cleared as a step of the claim itself, so that the same rows can't be
    // paid again.
    return RewardClaim::Claim(SumOf(rows), [this] {
        ResetPurchaseData();
        return true;
    });
}

void AlbumGiftBag::SettleUnseen() const
{
    if (const auto paid = SettleGiftBag()) LateRewards::Add(*paid);
}

CommomRewardData AlbumGiftBag::GetAllExtraReward(std::string_view productIdInternal) const
{
    return SumOf(GetGiftBagExtraRewardConfigs(productIdInternal));
}

void AlbumGiftBag::OnPayResult(const ShopDataConfig& product, const PayOrigin& origin) const
{
    const std::string& id = product.product_id_internal;
    // A restored product that isn't the current bag gets all its extra rewards at once, and the
    // stored purchase stays as it is. Other payments become the current bag, whose rows the player
    // claims himself.
    if (origin.isRestore && !IsOnOffer(product))
    {
        RewardClaim::Grant(GetAllExtraReward(id));
        return;
    }
    SettleUnseen(); // an order can be delivered late, when another bag still owes something
    // Must follow the settling, which reads the old id and then clears the stored purchase; the
    // other way round it would wipe out the new one.
    UpdatePurchasedGiftPackId(id);
}

void AlbumGiftBag::ResetPurchaseData() const
{
    // The entries of the single rows go along with the id, the flag and the date, so that the next
    // bag starts with locked and unclaimed rows.
    Store().DeleteAll(ExtraRewardPrefix);
    for (const char* key : {GiftBag, AlbumCollectionKeys::ExtraRewardUnlocked, GiftBagDate}) Store().Delete(key);
}
