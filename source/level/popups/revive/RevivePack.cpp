/*
 * Chooses, sells and delivers the pack offered beside a chance to play on. Tier picks the variant,
 * ProductOnSale checks that it can be sold, and Buy notes the continue item in the player's store
 * before it starts the payment. OnPayResult reads that note, grants the item and shows the receipt
 * through the waiting offer or, failing that, as a late reward.
 */
#include "level/popups/revive/RevivePack.h"

#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "player/stores/UserItems.h"
#include "player/stores/UserStore.h"
#include "player/stores/UserWallet.h"
#include "popups/rewards/LateRewards.h"
#include "shop/products/ShopDataManager.h"
#include "shop/strategy/OfferStrategy.h"

namespace
{
// The item that comes with the product on order. An order may be answered in a later run of the game.
std::string OrderedItem(const ShopDataConfig& product) { return Format("RevivePackItem_{0}", product.id); }
} // namespace

int RevivePack::Tier() { return Tier(OfferStrategy::PaidInLastWeek(), TheWallet().Diamonds()); }

int RevivePack::Tier(int centsInLastWeek, int diamonds)
{
    constexpr int GenerousCents = 499, DiamondsForAContinue = 80;
    // 499 cents or more give tier 3, whatever the diamonds. Nothing paid and 79 diamonds give tier
    // 1; nothing paid and 80 diamonds, or 1 cent paid and 10 diamonds, give tier 2.
    if (centsInLastWeek >= GenerousCents) return 3;
    return centsInLastWeek < 1 && diamonds < DiamondsForAContinue ? 1 : 2;
}

const RevivePack::Variant& RevivePack::VariantOf(int tier) const
{
    // The pages of tiers 2 and 3 are crossed, and analytics knows them that way.
    static constexpr Variant Tiers[] = {{1200081, "1", "ZQ_FightLeftPanelRestore1"},
                                        {1200082, "2", "ZQ_FightLeftPanelRestore3"},
                                        {1200083, "3", "ZQ_FightLeftPanelRestore2"}};
    static constexpr Variant FirstTierGP{1200088, "1_en", "ZQ_FightLeftPanelRestore1"};
    // The tier must be from 1 to 3, as it indexes the table directly: tier 2 reads entry 1,
    // product 1200082. Tier 1 has a second variant, used while ChannelGP is set.
    return tier == 1 && ChannelGP ? FirstTierGP : Tiers[tier - 1];
}

const ShopDataConfig* RevivePack::ProductOnSale(int tier) const
{
    if (FlagBuy) return nullptr;
    const int id = VariantOf(tier).ProductID;
    const ShopDataConfig* product = ShopDataManager::Instance().GetProductByID(id);
    if (!product) ZQDebug::LogError(Format("{0},商品配置不存在", id));
    // Null covers both a product that isn't configured and one already purchased; only the first
    // is logged as an error.
    return product && !product->IsPurchased() ? product : nullptr;
}

void RevivePack::Buy(int tier, Props::Item continueItem, Action<RewardReceipt> bought)
{
    const ShopDataConfig* product = ProductOnSale(tier);
    if (!product) return;
    // Written before the payment starts, so that an answer finds the item even after a restart,
    // when m_ordered and m_bought are empty.
    UserStore().WriteInt(OrderedItem(*product), static_cast<int>(continueItem));
    m_ordered = product;
    m_bought = std::move(bought);
    ShopDataManager::Instance().PurchaseItem(product, VariantOf(tier).page);
}

void RevivePack::OnPayResult(const ShopDataConfig& product)
{
    const auto continueItem = static_cast<Props::Item>(UserStore().ReadInt(OrderedItem(product)));
    if (continueItem == Props::Item{}) return; // it wasn't bought here
    // Deleted before anything is granted, so that a second result for the same order finds no note
    // and adds nothing.
    UserStore().Delete(OrderedItem(product));
    FlagBuy = true;
    TheItems().AddItemCount(continueItem, 1);
    const RewardReceipt& contents = ShopDataManager::Instance().TakeReceipt();
    CommomRewardData goods = contents.Reward();
    // The item was added to the player's stock above. Here it only joins the list to show, and the
    // receipt is marked as already granted so that nothing is given twice.
    goods.PropsDictionary.Add(continueItem, 1);
    const RewardReceipt receipt = RewardReceipt::AlreadyGranted(goods, contents.ExchangedAvatars());
    // The product is compared first, so a result for an earlier, different order leaves the
    // waiting callback in place. A matching one takes the callback out, which lets it run once at
    // most.
    const bool isShown = &product == m_ordered && std::exchange(m_bought, {}).Call(receipt);
    if (!isShown) LateRewards::Add(receipt); // the offer that sold it is gone
}
