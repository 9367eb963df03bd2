/*
 * Serves the rows of the schedule's table by name, product and availability, and opens the due
 * ones one after another. Init builds a list by priority, which feeds the edges' icons and the
 * queue, and an index by name. ShowPopup gathers the due rows in m_displayData and starts a task
 * that takes the first row, asks it again, opens it and waits on m_dismissed before it calls back
 * and goes on. Availability is tested through Passes while lists and queue are built, so a row
 * that throws is logged and left out.
 */
#include "popups/schedule/PopupManager.h"

#include "config/AddressableAssetManager.h"
#include "framework/core/ZQDebug.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserGuideData.h"
#include "popups/schedule/PopupConstructor.h"
#include "popups/schedule/PopupSpecialConditionChecker.h"
#include "popups/schedule/ScheduleHooks.h"
#include "popups/schedule/ScreenTurn.h"
#include "popups/schedule/ZQPopupPolicy.h"

#include <algorithm>

namespace
{
// A policy that throws costs only its own row.
template <class Test>
bool Passes(PopupDataConfig& row, Test test)
{
    try
    {
        return test(row);
    }
    catch (const std::exception& error)
    {
        ZQDebug::LogError("The schedule row " + row.resourceName + " failed: " + error.what());
        return false;
    }
}

// Keeps the order of the given rows, so a list made from m_priorityData stays sorted by priority.
template <class Test>
PopupManager::Rows RowsThatPass(const PopupManager::Rows& rows, Test test)
{
    PopupManager::Rows passed;
    for (PopupDataConfig* row : rows)
        if (Passes(*row, test)) passed.push_back(row);
    return passed;
}

bool HasIcon(PopupDataConfig& row)
{
    return FloatConditionChecker::CheckFloatSpecialCondition(row) && row.IsAvailable();
}
bool IsAvailableToQueue(PopupDataConfig& row)
{
    return !ScheduleHooks::isPopupOff(row.resourceName) && row.IsAvailable({.needCheckEnterFightCount = true});
}

// A popup before it may have sold what this one offers.
bool IsStillDue(PopupDataConfig& row) { return row.Policy().CanShowPopup(row) && IsAvailableToQueue(row); }

Task<> OpenForQueue(PopupDataConfig& row, Completion<bool> dismissed)
{
    // After false, no dismissal will come from a popup, so the turn is ended here.
    if (!co_await PopupConstructor::ShowPackPopup(row, /*isAutoPopupAction=*/true)) dismissed.Set(true);
}
} // namespace

void PopupManager::Init()
{
    m_table = AddressableAssetManager::Instance().GetAssets<Row>();
    // m_table keeps the asset alive that the span and the row pointers look into. Without a table,
    // the manager has no rows.
    if (m_table) m_popupDataConfigs = m_table->data;
    for (Row& row : m_popupDataConfigs)
    {
        // A row with a priority of 0 or less gets no icon from GetAvailableFloatConfig, but can
        // still be found by name, ID or product.
        if (row.priority > 0) m_priorityData.push_back(&row);
        // Of two rows with the same name, the later one is kept.
        if (!row.resourceName.empty()) m_resourceNameCache[row.resourceName] = &row;
    }
    // Smaller numbers come first, and equal ones keep the table's order.
    std::ranges::stable_sort(m_priorityData, {}, &Row::priority);
}

// ---- finding rows

PopupDataConfig* PopupManager::GetPopupDataConfigByResourceName(const std::string& name) const
{
    const auto found = m_resourceNameCache.find(name);
    return found == m_resourceNameCache.end() ? nullptr : found->second;
}

PopupDataConfig* PopupManager::GetPopupDataConfigById(int id) const
{
    const auto found = std::ranges::find(m_popupDataConfigs, id, &Row::id);
    return found == m_popupDataConfigs.end() ? nullptr : &*found;
}

PopupDataConfig* PopupManager::GetPopupDataConfig(std::string_view productID) const
{
    // An empty ID finds nothing, as it would otherwise match the first row without a product.
    const auto found = std::ranges::find(m_popupDataConfigs, productID, &Row::ref_product_id);
    return productID.empty() || found == m_popupDataConfigs.end() ? nullptr : &*found;
}

PopupManager::Rows PopupManager::GetPopupDataConfigByResourceNameSubString(std::string_view text) const
{
    Rows rows;
    for (Row& row : m_popupDataConfigs)
        if (row.resourceName.find(text) != std::string::npos) rows.push_back(&row);
    return rows;
}

// ---- what is available now

PopupManager::Rows PopupManager::GetAvailableFloatConfig(Position position) const
{
    // What is over by the phone's clock alone may still run.
    const bool listsExpired = ZQTimeSystem::IsNetworkTimeValid();
    return RowsThatPass(m_priorityData, [&](Row& row) {
        if (row.FloatPosition != position) return false;
        // A row that is over gets in only if its policy wants that; otherwise it must pass as an
        // ordinary icon.
        return (listsExpired && !row.IsAvailable() && row.Policy().CanShowExpiredFloat(row)) || HasIcon(row);
    });
}

PopupManager::Rows PopupManager::GetAvailableFloatConfig(Enum_PopupDataConfig_PopupType type) const
{
    return RowsThatPass(m_priorityData, [type](Row& row) { return row.PopupType == type && HasIcon(row); });
}

PopupManager::Rows PopupManager::GetFightAvailablePopConfig() const
{
    Rows rows;
    for (Row& row : m_popupDataConfigs)
        if (row.IsPackReady() && Passes(row, HasIcon)) rows.push_back(&row);
    return rows;
}

PopupDataConfig* PopupManager::GetActivePopupByPN(std::string_view pname, bool isDialogWin) const
{
    const Rows rows = GetFightAvailablePopConfig();
    // Only the first available row with this pn is tried. If its win test fails, later ones with
    // the same pn aren't asked.
    const auto found = std::ranges::find(rows, pname, &Row::pn);
    if (found == rows.end() || !isDialogWin) return nullptr;
    LevelPlace latest = PlayerHooks::latestLevel();
    latest.stars = PlayerHooks::levelStars(latest.world, latest.kitchen, latest.level);
    return (*found)->IsActiveWin(latest) ? *found : nullptr;
}

bool PopupManager::LimitedCfgAvailable(Row& cfg) { return cfg.IsAvailable() && ScheduleHooks::hasLimitedOffer(); }

bool PopupManager::CheckFloatItemGuide(const Row& row)
{
    constexpr int DailyTaskGuide = 1010;
    return row.resourceName != "DailyTask" || GUserGuideData::Instance().HasGuideComplete(DailyTaskGuide);
}

void PopupManager::AdjustUserData() const
{
    for (Row& row : m_popupDataConfigs) row.AdjustUserData();
}

void PopupManager::ForgetWrongClock() const
{
    for (Row& row : m_popupDataConfigs) row.ForgetWrongClock();
}

// ---- the queue

bool PopupManager::ShowPopup(Action<bool> completeCallback, Position position)
{
    // Ends a queue that is still running, without its callback, so that its rows don't mix with
    // the new ones.
    ClearAllPopup();
    ParseDisplayDatas(position);
    if (m_displayData.empty())
    {
        completeCallback(true);
        return false;
    }
    m_queue = CheckUnDisplayedPack(std::move(completeCallback));
    return true;
}

// Rows join one by one, because a policy may look at those that are queued before it.
void PopupManager::ParseDisplayDatas(Position position)
{
    const auto isDue = [position](Row& row) {
        return row.needAutoPopup && (position == Position::None || row.FloatPosition == position) &&
               PopupSpecialConditionChecker::CheckPopupSpecialCondition(row) && CheckFloatItemGuide(row) &&
               IsAvailableToQueue(row);
    };
    for (Row* row : m_priorityData)
        if (m_displayData.size() < MaxGiftBagCount && Passes(*row, isDue)) m_displayData.push_back(row);

    // The no-ads pack skips the auto-popup flag, the edge, the display limits and MaxGiftBagCount
    // on joining. TakeNext still asks its policy.
    Row* noAds = NeedShowNoAdsPack ? GetPopupDataConfigByResourceName("NoAdsPack") : nullptr;
    if (noAds && Passes(*noAds, IsAvailableToQueue)) m_displayData.push_back(noAds); // even when it is queued already
}

// The first row that waits. Null if it is no longer due.
PopupManager::Row* PopupManager::TakeNext()
{
    // The row is asked as when it joined, with nothing before it: the mystery gift only comes to an empty queue.
    const Rows waiting = std::exchange(m_displayData, {});
    Row* next = waiting.front();
    // The display limits and the guide were checked on joining and aren't asked again. The row
    // leaves the queue whatever the answer is.
    const bool isDue = Passes(*next, IsStillDue);
    m_displayData.assign(waiting.begin() + 1, waiting.end());
    return isDue ? next : nullptr;
}

Task<> PopupManager::CheckUnDisplayedPack(Action<bool> completeCallback)
{
    for (bool isLast = false; !isLast;)
    {
        co_await EndOfFrame();
        while (!ScreenTurn::IsScreenFree()) co_await NextFrame();
        if (m_displayData.empty()) co_return completeCallback(true); // a page that was open meanwhile has dropped them
        Row* next = TakeNext();
        // Each turn gets a fresh completion before anything can open, so that the dismissal of an
        // earlier popup doesn't end this turn.
        m_dismissed = {};
        if (next)
            OpenForQueue(*next, m_dismissed); // not awaited: the turn must end even if the policy never answers
        else
            m_dismissed.Set(true);
        co_await NextFrame(); // if opening it has cleared the queue, this task ends here
        co_await ScreenTurn::WaitForEnd(m_dismissed);
        // Read after the turn, so SkipWaitingPopups during it makes it the last. Three queued rows
        // call back false, false, true, and a row that was no longer due counts as a turn too.
        isLast = m_displayData.empty();
        completeCallback(isLast);
    }
}

void PopupManager::ClearAllPopup()
{
    m_queue.End();
    m_displayData.clear();
}
