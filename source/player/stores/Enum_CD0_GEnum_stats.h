#pragma once

// The ids of SGameLevelStats. They are part of the saved keys.
// clang-format off
enum class Enum_CD0_GEnum_stats
{
    CurrentVersionCode = 901,
    // the running level; in memory only
    LevelCustomersServed = 1001, LevelAngryCustomers = 1002, LevelCoinsEarned = 1003, LevelLikes = 1004,
    LevelDishesServed = 1005, LevelDishesCooked = 1006, LevelDishesBurnt = 1007, LevelDishesBinned = 1008,
    LevelCombos = 1009, LevelPropUses = 1010,
    // starts and results; 21xx and 22xx by level and star, or level and prop
    TotalStarts = 2001, TotalWins = 2002, TotalFails = 2003, WinsInRow = 2004, LevelStarts = 2101, LevelFails = 2102,
    LevelPropUseCount = 2103, LevelStartsInWinStreak = 2201, LevelStartsInLoseStreak = 2202,
    // win streaks
    CakeStreakState = 2301, CakeStreakStage = 2302, CakeStreakCount = 2303, CakeStreakStageCount = 2304,
    IceCreamStreakState = 2305, IceCreamStreakStage = 2306, IceCreamStreakCount = 2307, IceCreamStreakStageCount = 2308,
    MusicStreakState = 2309, MusicStreakStage = 2310, MusicStreakCount = 2311, MusicStreakStageCount = 2312,
    LevelsEnteredAfter1_13 = 2401, WinsInRowAfter1_7 = 2501, WinsInRowAfter1_9 = 2502,
    // totals
    TotalCoinsEarned = 3001, TotalCoinsSpent = 3002, TotalDiamondsEarned = 3003, TotalDiamondsSpent = 3004,
    WonLevelsCustomersServed = 3101, WonLevelsAngryCustomers = 3102, WonLevelsCoinsEarned = 3103,
    WonLevelsDiamondsEarned = 3104, WonLevelsLikes = 3105, WonLevelsDishesServed = 3106, WonLevelsDishesCooked = 3107,
    WonLevelsDishesBurnt = 3108, WonLevelsDishesBinned = 3109, WonLevelsCombos = 3110, TotalPropUses = 3201,
    WonLevelsPropUses = 3202, AllCustomersServed = 5001, AllAngryCustomers = 5002, AllCombos = 5003,
    AllDishesServed = 5004, AllDishesCooked = 5005, AllDishesBurnt = 5006, AllHeartsEarned = 5007,
    // event kitchens; 9001 and 9010 last for a day
    TodayLevelFails = 9001, ChallengeKitchenChallenges = 9002, TodayChallengeKitchenChallenges = 9010,
    ChallengeKitchenLevel = 9011, ChallengeKitchenExp = 9012, ChallengeKitchenStageCount = 9013, YachtKitchen = 9020,
    YachtKitchenLevel = 9021, YachtKitchenStageCount = 9022, YachtKitchenGuideDoneLevel = 9023,
    TodayYachtAdTimestamp = 9024, TodayYachtAdCount = 9025, YachtInLevel = 9026,
    // gifts
    GiftedProp = 9101,
};
