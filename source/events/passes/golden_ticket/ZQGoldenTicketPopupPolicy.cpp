/*
 * Decides when the schedule may show the pass and the popups that sell it, and opens the right
 * one. Three rows share this policy and are told apart by their resource names, while the state
 * comes from ThePass(). Up to level 4 the queue can offer the main pack, and from level 5 on it
 * can open the page for new rewards. CanShowPopup gives the permission, and CreatePopup then looks
 * at the state again to choose what opens.
 */
#include "events/passes/golden_ticket/ZQGoldenTicketPopupPolicy.h"

#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "events/passes/golden_ticket/page/GoldenTicketPage.h"
#include "events/passes/golden_ticket/popups/GoldenTicketMainPackPopup.h"
#include "events/passes/golden_ticket/popups/GoldenTicketPhasePackPopup.h"
#include "events/passes/golden_ticket/popups/GoldenTicketPopup.h"

#include <chrono>

namespace
{
constexpr const char *MainPack = GoldenTicketMainPackPopup::ResourceName,
                     *PhasePack = GoldenTicketPhasePackPopup::ResourceName;
constexpr int FirstLevelWorthAVisit = 5; // until then the queue offers the pass instead

bool IsPass(const PopupDataConfig& row) { return row.resourceName == GoldenTicketManager::ResourceName; }

bool HasNewRewards()
{
    return ThePass().GetCurrentActLevel() >= FirstLevelWorthAVisit && ThePass().ExsitNotDisplayAward();
}

// Whichever row is asked about, the pass's own schedule row decides, so the packs can't be offered
// outside the pass's time.
bool IsPassAvailable(PopupDataConfig::Options options)
{
    PopupDataConfig* row = ThePass().ScheduleRow();
    return ZQTimeSystem::IsNetworkTimeValid() && row && row->IsAvailable(options);
}

// The first plus 31 days falls in the next month, whatever the length of this one, and MonthStart
// takes it back to the first. From 1 February of a common year it reaches 4 March, then 1 March,
// which is 28 days.
int DaysInMonth(DateTime date)
{
    const DateTime start = date.MonthStart();
    return static_cast<int>(((start + std::chrono::days(31)).MonthStart() - start) / std::chrono::days(1));
}
} // namespace

void ZQGoldenTicketPopupPolicy::RegisterPolicy(ZQPopupPolicyRegistry& registry) const
{
    for (const char* name : {GoldenTicketManager::ResourceName, PhasePack, MainPack}) registry.Register(name, this);
}

bool ZQGoldenTicketPopupPolicy::CanShowPopup(Row& row) const
{
    if (!IsPassAvailable({.needCheckEnterFightCount = true})) return false;
    const int level = ThePass().GetCurrentActLevel();
    if (IsPass(row)) return !ThePass().IsMainPopupDisplayed() || HasNewRewards();
    // The phase pack's row always gets false here. That popup is opened by the page when it
    // closes.
    return row.resourceName == MainPack && level < FirstLevelWorthAVisit && !ThePass().IsGoldenTicketPackPurchased();
}

bool ZQGoldenTicketPopupPolicy::CanShowFloat(Row&) const { return IsPassAvailable({}); }

void ZQGoldenTicketPopupPolicy::OnRefresh(Row& row) const
{
    // A paid month that was interrupted isn't wiped, so that RestorePaidMonth can still bring it
    // back on arrival.
    if (IsPass(row) && !ThePass().IsPaidMonthInterrupted()) ThePass().ResetAllGoldenTicketData(false);
}

Task<OpenedPopup> ZQGoldenTicketPopupPolicy::CreatePopup(Row& row, std::string resourcePath, bool) const
{
    if (row.resourceName == PhasePack) co_return co_await OpenDialog<GoldenTicketPhasePackPopup>(resourcePath);
    if (row.resourceName == MainPack)
    {
        row.UpdatePopupIntervalAvailable(); // a page doesn't do it by itself
        co_await GoldenTicketMainPackPopup::ShowMainPack(GoldenTicketMainPackPopup::FromQueue, QueueContinuation());
        co_return OpenedPopup::Page();
    }
    // The introduction comes first, and the page only after it has been displayed. If neither is
    // due, the empty result says that nothing was opened.
    if (!ThePass().IsMainPopupDisplayed()) co_return co_await OpenDialog<GoldenTicketPopup>(resourcePath);
    if (!HasNewRewards()) co_return OpenedPopup();
    // The page isn't awaited. The queue goes on through the continuation, which the page calls
    // after it has closed.
    GoldenTicketPage::Show(QueueContinuation());
    co_return OpenedPopup::Page();
}

std::optional<std::string> ZQGoldenTicketPopupPolicy::GetPopupResourcePath(Row& row) const
{
    // Only the phase pack has a picture of its own here. The main pack's row gets the same
    // resource as the pass.
    return ThePass().MonthAsset(row.resourceName == PhasePack ? PhasePack : GoldenTicketManager::ResourceName);
}

std::optional<std::string> ZQGoldenTicketPopupPolicy::GetFloatResourcePath(Row& row) const
{
    if (!IsPass(row)) return {};
    return std::string("Assets/Duviriz/UI_Float/Prefab/items/GoldenTicket") +
           (ThePass().IsGoldenTicketSuperPackPurchased() ? "_super" : "");
}

// A month that is over stays closed until it is settled, if that still owes the player something, or will once the store's sheet is
// confirmed.
std::optional<bool> ZQGoldenTicketPopupPolicy::CheckAvailable(Row& row) const
{
    // Any month other than the current one counts, also a negative difference from a clock set
    // back. When nothing is owed, nullopt gives no verdict instead of forcing the row open.
    const bool isOwed =
        IsPass(row) && ThePass().MonthsSinceStart() != 0 &&
        (ThePass().IsBoughtForOldMonth() || ThePass().ExsitNotObtainedAward(GoldenTicketManager::Tracks::Owned));
    return isOwed ? std::optional(false) : std::nullopt;
}

bool ZQGoldenTicketPopupPolicy::HasSomethingToLose(Row& row) const { return IsPass(row); }

std::optional<int> ZQGoldenTicketPopupPolicy::GetCountDownHours(Row& row) const
{
    if (!IsPass(row)) return {};
    const std::int64_t start = row.GetCountDownStartTime();
    // The length follows the calendar, so a month of 30 days gives 720 hours. A start of 0 means
    // that none is set, and the current month is taken.
    return 24 * DaysInMonth(start == 0 ? ZQTimeSystem::GetCurrentDateTime() : ZQTimeSystem::DateTimeOf(start));
}

std::optional<std::int64_t> ZQGoldenTicketPopupPolicy::GetLeftCountDownSeconds(Row& row) const
{
    // The packs have no time of their own and show what is left of the pass, or 0 if it has no
    // schedule row.
    if (IsPass(row)) return {};
    PopupDataConfig* pass = ThePass().ScheduleRow();
    return pass ? pass->GetLeftCountDownTime() : 0;
}
