#pragma once

#include "engine/tables/NamedEnum.h"

// The numbered statistics events.
// clang-format off
NAMED_ENUM(Enum_CD19_Statistics_event_description,
    // payments
    PaidUser = 10001, PaidTwiceUser = 10002,
    // rewarded ads
    AdShownTotal = 20001, PreLevelPropVideoButtonShown = 20002, PreLevelPropVideoButtonClicked = 20003,
    EnergyVideoShown = 20004, EnergyVideoClicked = 20005, DoubleRewardVideoShown = 20006,
    DoubleRewardVideoClicked = 20007, FreeCoinsVideoShown = 20008, FreeCoinsVideoClicked = 20009,
    FreeDiamondsVideoShown = 20010, FreeDiamondsVideoClicked = 20011, MysteryGiftVideoShown = 20012,
    MysteryGiftVideoClicked = 20013, LoseExtraPropVideoButtonShown = 20014, LoseExtraPropVideoButtonClicked = 20015,
    ContinueVideoButtonShown = 20016, ContinueVideoButtonClicked = 20017, UpgradeSpeedupVideoShown = 20018,
    UpgradeSpeedupVideoClicked = 20019, SpecialDecorationVideoShown = 20020, SpecialDecorationVideoClicked = 20021,
    TaskBarVideoShown = 20022, TaskBarVideoClicked = 20023, DailyTaskRefreshVideoShown = 20024,
    DailyTaskRefreshVideoClicked = 20025, WatchedRewardedVideo1User = 20026, WatchedRewardedVideo3User = 20027,
    WatchedRewardedVideo5User = 20028, WatchedRewardedVideo10User = 20029, WatchedRewardedVideo20User = 20030,
    FreeWheelVideoButtonShown = 20031, FreeWheelVideoButtonClicked = 20032,
    ChallengeDoubleBanknoteVideoButtonShown = 20033, ChallengeDoubleBanknoteVideoButtonClicked = 20034,
    EventKitchenReplayVideoButtonShown = 20035, EventKitchenReplayVideoButtonClicked = 20036, AdWatchCount = 21001,
    WatchedRewardedVideo2User = 21003, WatchedRewardedVideo7User = 21004,
    // diamonds
    DiamondSpendCount = 40001, DiamondSpenderUser = 40002, SpentDiamonds50User = 40003, SpentDiamonds10User = 40004,
    SpentDiamonds20User = 40005, SpentDiamonds30User = 40006, SpentDiamonds70User = 40007,
    SpentDiamonds100User = 40008, SpentDiamonds150User = 40009,
    // boosters
    UltraCookerUseCount = 50001, DoubleProfitUseCount = 50002, InstantCookUseCount = 50003,
    AutoServingUseCount = 50004, CakeUseCount = 50005, MagicWandUseCount = 50006, CandyUseCount = 50007,
    SecondChanceUseCount = 50008, ThreeCustomersUseCount = 50009, ThirtySecondsUseCount = 50010,
    UsedProps50User = 50011, PropUsedAtW1K2L24S2 = 50012, PropUserCount = 50013,
    // progress; the Pass… members are looked up by name
    ClearedW1K1User = 60001, ClearedW1K2User = 60002, ClearedW1K3User = 60003, ClearedW1K4User = 60004,
    ClearedW2K3User = 60005, PassW1K1L1S1 = 60006, PassW1K1L2S1 = 60007, PassW1K1L3S1 = 60008, PassW1K1L5S1 = 60009,
    PassW1K1L10S1 = 60010, PassW1K1L15S1 = 60011, PassW1K2L4S1 = 60012, PassW1K2L7S1 = 60013, PassW1K2L9S1 = 60014,
    PassW1K2L11S1 = 60015, PassW1K2L17S1 = 60016, PassW1K2L22S1 = 60017, PassW1K3L6S1 = 60018, PassW1K3L9S1 = 60019,
    PassW1K3L12S1 = 60020, PassW1K3L16S1 = 60021, PassW1K3L19S1 = 60022, PassW1K3L22S1 = 60023, PassW1K1L12S1 = 60024,
    PassW1K2L10S1 = 60025, PassW1K2L15S1 = 60026, PassW1K2L18S1 = 60027, PassW1K2L16S2 = 60028, PassW1K2L19S1 = 60029,
    PassW1K2L20S1 = 60030, PassW1K2L21S1 = 60031, PassW1K2L19S2 = 60032, PassW1K2L19S3 = 60033, PassW1K2L23S1 = 60034,
    PassW1K2L24S1 = 60035, PassW1K2L21S2 = 60036, PassW1K2L25S1 = 60037, PassW1K2L22S2 = 60038, PassW1K2L23S2 = 60039,
    PassW1K2L23S3 = 60040, PassW1K2L25S2 = 60041, PassW1K2L24S2 = 60042, LevelComplete = 60043,
    // main levels
    MainLevels8User = 70001, MainLevels10User = 70002, MainLevels15User = 70003, MainLevels20User = 70004,
    MainLevels25User = 70005, MainLevels30User = 70006)
