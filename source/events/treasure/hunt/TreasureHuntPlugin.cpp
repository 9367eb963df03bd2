#include "config/AddressableAssetManager.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "events/treasure/hunt/TreasureHuntPackPopup.h"
#include "events/treasure/hunt/TreasureHuntPopup.h"
#include "events/treasure/hunt/page/TreasureHuntMainPage.h"
#include "player/PlayerHooks.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/ScheduleHooks.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"
#include "shop/purchases/ProductFamily.h"

namespace
{
using Hunt = TreasureHuntManager;
constexpr const char* Folder = "Assets/Duviriz/Act_TreasureHunt/Prefab/";

// The magician leaves February and April to the other two.
bool IsMagicianAway()
{
    constexpr int February = 2, April = 4;
    const DateTime now = ZQTimeSystem::GetCurrentDateTime();
    if (now.Month() != February && now.Month() != April) return false;
    // If he has come again since, it was the next month already, and a journey west has led back.
    PopupDataConfig* row = Hunt::ScheduleRow(Hunt::Magician);
    const bool hasComeAgain = row && ZQTimeSystem::DateTimeOf(row->GetCountDownStartTime()) >= now.MonthStart();
    return !hasComeAgain;
}

bool IsAnotherOpened(const std::string& than)
{
    return std::ranges::any_of(Hunt::Editions,
                               [&](const char* name) { return name != than && Hunt::IsTreasureHuntOpened(name); });
}

// All editions share the tickets. They end with the edition, unless the player has opened another one: then they are for that.
void EndEdition(const std::string& name)
{
    if (!Hunt::IsTreasureHuntOpened(name)) return;
    if (!IsAnotherOpened(name)) return TheHunt().ResetAllData(name);
    for (const Hunt::Card card : Hunt::Cards) TheHunt().ResetDataByType(name, card);
    Hunt::SetTreasureHuntOpened(name, false);
}

// Before anything pays tickets for the next edition, and before the strips are built, so that it can open.
void SettleHunts(const Action<>& complete)
{
    if (IsMagicianAway()) EndEdition(Hunt::Magician);
    for (const char* name : Hunt::Editions)
    {
        PopupDataConfig* row = Hunt::ScheduleRow(name);
        if (!row) continue;
        (void)row->IsAvailable(); // after its last day, this ends it
        // The player may have opened it after that, and it would keep all others closed.
        if (row->IsActivityFinished()) EndEdition(name);
    }
    complete();
}

struct ZQTreasureHuntPopupPolicy final : ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override
    {
        for (const char* name : Hunt::Editions) registry.Register(name, this);
    }

    std::optional<bool> CheckActivityDate(Row& row) const override
    {
        // The last edition must have ended first, and only the server's time ends it.
        const bool waits = IsAnotherOpened(row.resourceName) && !Hunt::IsTreasureHuntOpened(row.resourceName);
        return waits || (IsMagician(row) && IsMagicianAway()) ? std::optional(false) : std::nullopt;
    }
    bool HasSomethingToLose(Row& row) const override { return Hunt::IsTreasureHuntOpened(row.resourceName); }
    bool ShouldRecheckCountDownAfterRefresh(Row& row) const override { return IsMagician(row); }
    void OnRefresh(Row& row) const override { End(row); }
    void OnMarkActivityFinished(Row& row) const override { End(row); }

    std::optional<std::string> GetPopupResourcePath(Row& row) const override
    {
        return Folder + row.resourceName + "/MainPopup";
    }
    Task<OpenedPopup> CreatePopup(Row& row, std::string path, bool) const override
    {
        const auto card = Hunt::StartedCard(row.resourceName);
        if (!card) return OpenDialog<TreasureHuntPopup>(std::move(path));
        return OpenPage(row.resourceName, *card);
    }

private:
    static bool IsMagician(const Row& row) { return row.resourceName == Hunt::Magician; }
    static void End(const Row& row) { EndEdition(row.resourceName); }
    static Task<OpenedPopup> OpenPage(std::string activity, Hunt::Card card)
    {
        TreasureHuntMainPage::Show(activity, card, QueueContinuation());
        co_return OpenedPopup::Page();
    }
};

struct ZQTreasureHuntPackPopupPolicy final : ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override
    {
        for (const std::string name : Hunt::Editions) registry.Register(name + std::string(Suffix), this);
    }
    // The packs are sold while their hunt runs, and have its time.
    bool CanShowPopup(Row& row) const override { return HuntOf(row) && HuntOf(row)->IsAvailable(); }
    bool CanShowFloat(Row& row) const override { return CanShowPopup(row); }
    std::optional<bool> CheckActivityDate(Row& row) const override
    {
        const bool isMagician = EditionOf(row) == Hunt::Magician;
        return isMagician && IsMagicianAway() ? std::optional(false) : std::nullopt;
    }
    std::optional<std::string> GetPopupResourcePath(Row& row) const override
    {
        return Folder + EditionOf(row) + "/PackPopup";
    }
    std::optional<std::string> GetFloatResourcePath(Row& row) const override
    {
        return Folder + EditionOf(row) + "/PackFloatItem";
    }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        return OpenDialog<TreasureHuntPackPopup>(std::move(path));
    }

private:
    static constexpr std::string_view Suffix = "Pack";
    static std::string EditionOf(const Row& row)
    {
        return row.resourceName.substr(0, row.resourceName.size() - Suffix.size());
    }
    static PopupDataConfig* HuntOf(const Row& row) { return Hunt::ScheduleRow(EditionOf(row)); }
};

// A payment may be answered when the hunt is over. What was paid for is then worth its money in diamonds.
int DiamondsOfPack(const ShopDataConfig& pack, const PayOrigin&)
{
    constexpr float DiamondsPerDollar = 30;
    if (Hunt::IsTreasureHuntActivityAvailable()) return pack.diamond;
    const int ofTickets =
        CommomRewardData::BuildRewardData({.PropsDictionary = pack.Contents().PropsDictionary}).diamond;
    return std::max(pack.diamond, static_cast<int>(std::lround(pack.price_us * DiamondsPerDollar)) - ofTickets);
}

bool IsTicket(Props::Item item)
{
    using enum Props::Item;
    return item == TreasureCopperTicket || item == TreasureSilverTicket || item == TreasureGoldTicket;
}
} // namespace

PLUG_IN(TreasureHunt)
{
    AddToCatalogue<TreasureHuntTypeConfig, TreasureHuntRewardConfig>();
    AddPopupPolicy<ZQTreasureHuntPopupPolicy>();
    AddPopupPolicy<ZQTreasureHuntPackPopupPolicy>();
    ActivityStatusManager::steps.Add("CheckTreasureHuntStatus", {.run = SettleHunts, .needsNetworkTime = true});
    PlayerHooks::isEventRunning.Add(
        "TreasureHunt", [](Props::Item item) { return IsTicket(item) && Hunt::IsTreasureHuntActivityAvailable(); });
    ProductFamilies::all.Add("TreasureHunt", {.idText = "com.velkomarun.hunttickets", .diamonds = DiamondsOfPack});
    ScheduleHooks::isScreenTaken.Add("TreasureHunt", EventPage::IsOpen<TreasureHuntMainPage>);
    Screens::Add({.name = "TreasureHuntMainPage",
                  .stage = Screens::Map,
                  .show = TreasureHuntMainPage::ShowSample,
                  .find = Screens::RootWith<TreasureHuntMainPage>});
}
