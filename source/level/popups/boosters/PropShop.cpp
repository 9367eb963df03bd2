/*
 * Prices a purchase of boosters or props, carries it out and reports it. Buy asks Price for the
 * cost, lets RewardClaim take the diamonds and grant the goods, and sends the analytics only after
 * that succeeds.
 */
#include "level/popups/boosters/PropShop.h"

#include "config/CD0_GConfig_Helper.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"

namespace
{
void QTR_SendEvent_BuyItem(PropShop::Item item, int count, int diamonds, const ZQ_FightManager::Level& level)
{
    QTRParam context;
    context.Model(QTRParam::MainMap)
        .WorldID(level.worldId)
        .KitchenID(level.kitchenId)
        .Level(level.level)
        .Star(level.star);
    // Two copies, so that the parameters of the spending event don't end up in the receiving one.
    // If the item can't be added as a resource, only the spending is reported.
    QTRParam use = context, get = context;
    use.SetResSourcePosition("use_props").AddParam("gem", std::to_string(diamonds), QTRParam::As::Resource);
    QTRPro_SGameEvent::SendEvent_ResourceUse(use);

    get.SetResSourcePosition("get_gem");
    if (item == PropShop::Item::MagicHat)
        get.AddParam("res_type", std::string()); // the back end has no name for it
    else if (!get.AddResouce_Item(item, count))
        return;
    QTRPro_SGameEvent::SendEvent_ResourceGet(get);
}
} // namespace

int PropShop::Price(Item item, Package package)
{
    constexpr int DefaultPrice = 10;
    const CD0_GConfig* row = CD0_GConfig_Helper::Instance().GetCD0_GConfigItemPrice(static_cast<int>(item));
    // The enum's value is also the number of pieces: without a row, One costs 10 and Three costs
    // 30, with no discount.
    if (!row) return DefaultPrice * static_cast<int>(package);
    // A price of 0 or less in the table is raised to 1 diamond.
    return std::max(1, package == Package::One ? row->PriceOfOne() : row->PriceOfThree());
}

bool PropShop::Buy(Item item, Package package, const ZQ_FightManager::Level& level)
{
    const int price = Price(item, package), count = static_cast<int>(package);
    CommomRewardData goods;
    goods.PropsDictionary.Add(item, count);
    if (!RewardClaim::Claim(goods, [] { return true; }, {.diamond = price})) return false;
    QTR_SendEvent_BuyItem(item, count, price, level);
    return true;
}
