#pragma once

#include "framework/time/ClockHooks.h"
#include "player/PlayerTest.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

// A player with a schedule of the test's own, on a clock that the test sets.
class ScheduleFixture : public PlayerTest
{
protected:
    ScheduleFixture()
    {
        Replace(ClockHooks::currentTime, [] { return std::optional<DateTime>(); });
        Replace(ClockHooks::networkTimeValid, [this] { return std::optional(hasNetworkTime); });
    }

    // Before the first use of the schedule or the products.
    void Load(const std::string& table, const std::string& rows)
    {
        WriteTable(table, rows);
        LoadTables({table.c_str()});
    }
    static PopupDataConfig& Row(const std::string& name)
    {
        return *PopupManager::Instance().GetPopupDataConfigByResourceName(name);
    }
    // A row outside the table, with these columns and an id of its own.
    PopupDataConfig RowOf(const std::string& columns)
    {
        TableAsset<PopupDataConfig> table;
        EXPECT_TRUE(table.Read("", R"({"data":[{"resourceName":"Event",)" + columns + "}]}"));
        table.data.at(0).id = ++m_lastId;
        return table.data[0];
    }
    static void Register(const std::string& name, const ZQPopupPolicy& policy)
    {
        ZQPopupPolicyRegistry::Instance().Register(name, &policy);
    }

    // "2026-01-05", "2026-01-05 10:00" or "2026-01-05 10:00:01"
    static DateTime Time(const std::string& text)
    {
        return DateTime::Parse(text + std::string("yyyy-MM-dd 00:00:00").substr(text.size()), "yyyy-MM-dd HH:mm:ss")
            .value();
    }
    static void At(const std::string& time) { Clock::SetLocalTime(Time(time)); }

    bool hasNetworkTime = true;

private:
    int m_lastId = 0;
};
