/*
 * Checks frame by frame that what an order pays for reaches the player, and only once. FrameBegins
 * notes what the player has and has spent; FrameEnds finds the orders that have left the store's
 * waiting list since and compares the gain with the goods of their products. Hooks count restored
 * products and reported payments in between. Faults gather as text until Check fails the line with
 * them, while CheckBooks compares the totals, which are kept in the World and so aren't reset with
 * a new Deliveries.
 */
#include "orders/Deliveries.h"

#include "Driver.h"
#include "account/login/UIPopup_AccountSync.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/Format.h"
#include "events/passes/golden_ticket/GoldenTicketKeys.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "lines/Belongings.h"
#include "offers/seven_day_pack/SevenDayPackDataManager.h"
#include "orders/PaidTime.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserData.h"
#include "player/stores/UserStore.h"
#include "services/Analytics.h"
#include "services/InAppBillingManager.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/ProductFamily.h"

#include <algorithm>

namespace
{
using Belongings::Coins, Belongings::Diamonds;
using Amounts = std::map<std::string, int>;
constexpr Props::Item EnergyMinute = Props::Item::UnlimitedEnergyOneMinute;
// What has no amount, but changes when it is bought.
constexpr const char *Energy = "unlimited energy", *Pass = "golden ticket", *SevenDays = "seven days";

const libmediation::InAppBillingManager::Purchases& Books()
{
    return libmediation::InAppBillingManager::Instance().GetPurchases();
}

int restored = 0; // products with their contents, in this frame
void CountRestored(const ShopDataConfig& /*product*/, const PayOrigin& origin) { restored += origin.isRestore; }

int reported = 0; // orders, as paid, since the last frame
void CountReported(const libmediation::Analytics::Entry& entry)
{
    reported += entry.event == "purchase" && entry.params.find(R"("purchase_handle":"success")") != entry.params.npos;
}

// For these, Compare only asks whether the value has changed, since their values are times and not
// amounts.
bool IsMark(std::string_view name) { return name == Energy || name == Pass || name == SevenDays; }
bool IsItem(std::string_view name) { return name.starts_with("item "); }

// At least this much. What a feature adds to the table's goods isn't listed.
Amounts GoodsOf(const ShopDataConfig& product)
{
    Amounts goods{{Diamonds, product.diamond}, {Coins, product.coin}};
    for (const auto& [item, count] : product.PropsDictionary())
        goods[item == EnergyMinute ? Energy : Belongings::NameOf(item)] = count;
    if (product.IsOf(GoldenTicketManager::ProductText)) goods[Pass] = 1;
    if (product.IsOf(SevenDayPackDataManager::Product)) goods[SevenDays] = 1;
    // Without this, an answer without an order would be blamed for bringing 0 coins, because a
    // gain of 0 is at least 0.
    std::erase_if(goods, [](const auto& good) { return good.second == 0; });
    return goods;
}

std::string ListOf(const std::vector<const ShopDataConfig*>& products)
{
    std::string list;
    for (const ShopDataConfig* product : products) list += (list.empty() ? "" : ", ") + product->product_id_internal;
    return list;
}
} // namespace

Deliveries::Deliveries(World& world) : m_world(world)
{
    // Orders that are already open now are the starting point: they count as confirmed once they
    // leave the list.
    m_waiting = Books().waiting;
    reported = 0;
    ShopDataManager& shop = ShopDataManager::Instance();
    // Every item that some product contains is listed once, so that Count has an entry for it and
    // gained.at() in Compare finds its name. Energy minutes are left out because Count follows
    // them by their expiry time.
    for (const ShopDataConfig* product : shop.GetAllConfig())
        for (const auto& [item, count] : product->PropsDictionary())
            if (item != EnergyMinute && std::ranges::count(m_items, item) == 0) m_items.push_back(item);
    shop.AddDelegate([this](const std::string&, bool success, const std::string& id, const std::string&) {
        if (success) m_answered.push_back(ShopDataManager::Instance().GetProductByProductID(id));
    });
}

// With 7 orders paid and 2 still waiting, 5 are confirmed.
int Deliveries::ConfirmedOrders() { return Books().paid - static_cast<int>(Books().waiting.size()); }

Amounts Deliveries::Count() const
{
    using Key = UserValues::Key;
    GUserData& player = GUserData::Instance();
    Amounts has{
        {Diamonds, player.Diamonds()},
        {Coins, player.Coins(PlayerHooks::latestLevel().world)},
        {Energy, player.GetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp)},
        {Pass, static_cast<int>(UserStore().ReadLong(GoldenTicketKeys::PaidAt))},
        {SevenDays, std::atoi(UserStore().ReadString(SevenDayPackDataManager::KEY_PACK_PURCHASE_TIME).c_str())}};
    for (const Props::Item item : m_items) has[Belongings::NameOf(item)] = player.GetItemCount(item);
    return has;
}

void Deliveries::FrameBegins()
{
    PaidTime::Look();
    m_before = Count();
    m_spentBefore = Belongings::Spent();
    m_answered.clear();
    m_isReplaced = false;
    restored = 0;
}

void Deliveries::FrameEnds()
{
    // Needed in each frame, even if nothing is compared, because it also moves m_waiting on to the
    // present list.
    const Products confirmed = TakeConfirmed();
    // Remembered only while the player is asked which save to keep; SaveIsReplaced needs it if the
    // answer gives this one up.
    if (!ZQUIDialogManager::GetDialog<UIPopup_AccountSync>())
        m_paidWhileChoosing.clear();
    else if (!confirmed.empty())
        m_paidWhileChoosing = ListOf(confirmed);
    m_world.ordersDelivered += static_cast<int>(confirmed.size());
    m_world.ordersReported += std::exchange(reported, 0);
    for (const ShopDataConfig* product : confirmed) PaidTime::Buy(*product, m_world.paidUntil);
    // After a change of saves, the counts from before and after belong to different saves, and
    // their difference says nothing about an order.
    if ((confirmed.empty() && m_answered.empty()) || m_isReplaced) return;

    Amounts gained = Count(), spent = Belongings::Spent();
    // What was spent in the frame is added back. With 100 diamonds before, 130 now and 20 spent
    // meanwhile, 130 + 20 - 100 = 50 were gained.
    for (auto& [name, amount] : gained) amount += spent[name] - m_spentBefore[name] - m_before[name];
    Compare(confirmed, gained);
}

// The products whose orders the game has confirmed since the last frame. The store has at most one open order of each.
Deliveries::Products Deliveries::TakeConfirmed()
{
    // If a and b were waiting and now b and c are, only a has been closed; c is new and stays in
    // m_waiting for later frames.
    std::vector<std::string> closed = std::exchange(m_waiting, Books().waiting);
    std::erase_if(closed, [this](const std::string& sku) { return std::ranges::count(m_waiting, sku) > 0; });
    Products confirmed;
    for (const std::string& sku : closed)
        if (const ShopDataConfig* product = ShopDataManager::Instance().GetProductByProductID(sku))
            confirmed.push_back(product);
    return confirmed;
}

void Deliveries::Compare(const Products& confirmed, const Amounts& gained)
{
    if (confirmed.empty())
    {
        for (const ShopDataConfig* product : m_answered)
            for (const auto& [name, amount] : GoodsOf(*product))
                if (!IsMark(name) && gained.at(name) >= amount) // less may have been earned in the same frame
                    m_faults += Format("; an answer without an order has brought {0} {1}", amount, name);
        return;
    }
    // Orders confirmed in the same frame share one gain, so their goods are added up: two of 50
    // diamonds need 100.
    Amounts due;
    for (const ShopDataConfig* product : confirmed)
        for (const auto& [name, amount] : GoodsOf(*product)) due[name] += amount;

    // What belongs to an event that isn't running comes as diamonds or coins.
    const bool isExchanged = gained.at(Diamonds) > due[Diamonds] || gained.at(Coins) > due[Coins];
    // Twice the amount of one good may have another source. Delivery counts as doubled only if no
    // counted good came less than twice: with 100 of 50 diamonds but 3 of 3 items, isSingle
    // prevents the fault.
    bool isDoubled = false, isSingle = false;
    for (const auto& [name, amount] : due)
    {
        const int arrived = gained.at(name);
        const bool isThere = IsMark(name) ? arrived != 0 : arrived >= amount || (IsItem(name) && isExchanged);
        if (!isThere)
            m_faults +=
                Format("; the order of {0} is closed, with {1} of {2} {3}", ListOf(confirmed), arrived, amount, name);
        // The look at due[Diamonds] and due[Coins] above may have added entries of 0, for which
        // any gain of 0 would pass as double.
        if (!IsMark(name) && amount > 0) (arrived >= 2 * amount ? isDoubled : isSingle) = true;
    }
    // Restored products bring their contents in the same frame, so a larger gain then proves
    // nothing.
    if (isDoubled && !isSingle && restored == 0)
        m_faults += Format("; the order of {0} was delivered twice", ListOf(confirmed));
}

// A save that is given up takes along what was paid into it before the player was asked, but nothing that came meanwhile.
void Deliveries::SaveIsReplaced()
{
    // Holds until the next FrameBegins, so FrameEnds skips its comparison in this frame.
    m_isReplaced = true;
    if (const std::string lost = std::exchange(m_paidWhileChoosing, {}); !lost.empty())
        m_faults += Format("; {0} was paid into the save that is given up", lost);
}

void Deliveries::Check()
{
    if (const std::string early = PaidTime::Fault(m_world.paidUntil); !early.empty())
    {
        m_world.paidUntil.clear(); // once is enough
        m_faults += "; " + early;
    }
    // Each fault starts with "; " to read on from this text. The exchange empties the list, so the
    // same faults don't fail a later line again.
    if (!m_faults.empty()) DriverLine::Fail("a purchase has gone wrong" + std::exchange(m_faults, {}));
}

void Deliveries::CheckBooks() const
{
    // Comes first because the other two comparisons leave out orders that are still open.
    if (!Books().waiting.empty())
        DriverLine::Fail(
            Format("{0} paid orders are still open, first {1}", Books().waiting.size(), Books().waiting[0]));
    if (ConfirmedOrders() != m_world.ordersDelivered)
        DriverLine::Fail(Format("the store has closed {0} orders, of which {1} were seen to arrive", ConfirmedOrders(),
                                m_world.ordersDelivered));
    if (ConfirmedOrders() != m_world.ordersReported)
        DriverLine::Fail(Format("the store has closed {0} orders, and {1} were reported as paid", ConfirmedOrders(),
                                m_world.ordersReported));
}

PLUG_IN(Deliveries)
{
    ProductFamilies::all.Add("Deliveries", {.idText = "", .afterMark = CountRestored});
    libmediation::Analytics::onEvent.Add("Deliveries", CountReported);
    PlayerHooks::onSaveReplaced.Add("Deliveries", Driver::SaveIsReplaced);
    driverCommands.Add("expect deliveries", {"", [](DriverLine&) { Driver::Current().GetDeliveries().CheckBooks(); }});
}
