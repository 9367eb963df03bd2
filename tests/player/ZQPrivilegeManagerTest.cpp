/*
 * Stores various last-award times and checks whether the daily award is then offered, which turns
 * on the calendar day and not on hours passed.
 */
#include "player/ZQPrivilegeManager.h"
#include "player/PlayerTest.h"

using ZQPrivilegeManagerTest = PlayerTest;

TEST_F(ZQPrivilegeManagerTest, TheAwardComesOnceACalendarDay)
{
    ZQPrivilegeManager& privilege = ZQPrivilegeManager::Instance();
    // The day is the 5th: two minutes across midnight suffice, while a future or unreadable time
    // withholds the award and an empty one grants it.
    const std::pair<const char*, bool> cases[] = {
        {"", true}, {"20260104235900", true}, {"20260105000100", false}, {"20260106000000", false}, {"monday", false}};
    for (const auto& [last, isAvailable] : cases)
    {
        user.GetDataBase().WriteString(ZQPrivilegeManager::KEY_PRIVILEGE_AWARD_TIME, last);
        EXPECT_EQ(privilege.DailyAwardAvailable(), isAvailable) << last;
    }
    privilege.UpdatePrivilegeAwardTime();
    EXPECT_FALSE(privilege.DailyAwardAvailable());
    Clock::SetLocalTime({2026, 1, 6, 0, 1});
    EXPECT_TRUE(privilege.DailyAwardAvailable());
}
