#pragma once

#include "engine/tables/Table.h"
#include "framework/core/SingleTon.h"
#include "popups/schedule/PopupDataConfig.h"

#include <span>
#include <unordered_map>

// Owns the schedule's rows, lists them for the map's edges and for levels, and runs the queue of automatic popups. Its
// rows live as long as the game, so a pointer to one may be kept.
class PopupManager final : public SingleTon<PopupManager>
{
public:
    using Row = PopupDataConfig;
    using Rows = std::vector<Row*>;
    using Position = Enum_PopupDataConfig_FloatPosition;

    // ---- finding rows; null when there is none

    std::span<Row> PopupDataConfigs() const { return m_popupDataConfigs; }
    Row* GetPopupDataConfigByResourceName(const std::string& name) const;
    Row* GetPopupDataConfigById(int id) const;
    Row* GetPopupDataConfig(std::string_view productID) const;
    Rows GetPopupDataConfigByResourceNameSubString(std::string_view text) const;

    // ---- what is available now

    Rows GetAvailableFloatConfig(Position position) const; // an edge's icons, by priority
    Rows GetAvailableFloatConfig(Enum_PopupDataConfig_PopupType type) const;
    Rows GetFightAvailablePopConfig() const; // the rows that take part in a level, in the table's order
    Row* GetActivePopupByPN(std::string_view pname, bool isDialogWin) const; // only the win popup gets one
    static bool LimitedCfgAvailable(Row& cfg);
    static bool CheckFloatItemGuide(const Row& row);

    void AdjustUserData() const;   // after a purchase or a redeemed code
    void ForgetWrongClock() const; // once the server's time is known

    // ---- the queue

    static constexpr std::size_t MaxGiftBagCount = 50;
    bool NeedShowNoAdsPack = false; // appends the no-ads pack to each queue, until its popup clears this

    // Shows the popups that are due at an edge, or at all edges for None, one after another. The callback gets false
    // between two popups and true after the last. False, after calling back, when none is due.
    bool ShowPopup(Action<bool> completeCallback, Position position);
    void OnGiftPackPopupDismissed() { m_dismissed.Set(true); }
    void SkipWaitingPopups() { m_displayData.clear(); }       // the one that is open is the last
    void ClearAllPopup();                                     // without calling back
    const Rows& DisplayData() const { return m_displayData; } // the rows that still wait

    // asleep
    static void ShowPackPopupWithCfg(Row* row); // outside the queue, as an automatic display

private:
    void Init() override;
    void ParseDisplayDatas(Position position);
    Task<> CheckUnDisplayedPack(Action<bool> completeCallback);

    std::shared_ptr<TableAsset<Row>> m_table;
    std::span<Row> m_popupDataConfigs;
    Rows m_priorityData; // those with a priority, in its order
    std::unordered_map<std::string, Row*> m_resourceNameCache;

    Rows m_displayData;
    Task<> m_queue;
    Completion<bool> m_dismissed; // of the popup whose turn it is
};
