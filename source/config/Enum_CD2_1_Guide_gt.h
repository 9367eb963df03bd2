#pragma once

#include "engine/tables/NamedEnum.h"

// The tutorial's steps. The numbers key the guide table and the player's tutorial store, so they never change.
// clang-format off
NAMED_ENUM(Enum_CD2_1_Guide_gt,
    None = 0,
    // the first two levels
    Intro = 10, TapIngredient = 11, WatchCrepeCook = 20, TapCookedCrepe = 30, ServeCrepe = 40, ServeCoffee = 50,
    CoinGoal = 60, FirstStartButton = 62, TapBatter = 70, WatchSecondCrepeCook = 80, TapSecondCookedCrepe = 82,
    TapCream = 90, AddCream = 100, CustomerCount = 110, TapMapChest = 120,
    // kitchen upgrades
    FirstUpgradeButton = 150, DishAttributes = 160, UpgradeCrepeMachine = 162, LeftCrepePlate = 170,
    UpgradeCrepePlate = 180, DishGoal = 210, SecondUpgradeButton = 220, DishCoinAttribute = 221,
    ConfirmBatterUpgrade = 223,
    // goals, burning and discarding
    LevelTimer = 230, LikeGoal = 240, PatienceBarLike = 250, CrepeAboutToBurn = 260, DoubleTapCrepe = 270,
    DoubleTapFinishedFood = 280, PauseButton = 281, DiscardMode = 282,
    // combos
    ComboIntro = 290, ComboCountdown = 300, ComboTapCrepe = 310, ComboTapCream = 320, ComboTapCoffee = 330,
    ComboCount = 340, ComboCoins = 350,
    // keys and level rules
    Level11Button = 360, LevelKey = 370, SecondStartButton = 380, UltraCookerIntro = 390, BurnLimitIntro = 400,
    TrashLimitIntro = 420, FirstDayReward = 440,
    // the burger kitchen
    TapPatty = 450, WatchPattyCook = 460, TapCookedPatty = 470, TapTomato = 480, ServeBurger = 490, ServeCola = 500,
    // boosters, tools and the avatar
    CandyIntro = 510, TapCandy = 520, InstantCookUnlock = 540, AngryLimitIntro = 542, CakeIntro = 560, TapCake = 570,
    DoubleProfitUnlock = 580, TapAvatar = 600, AvatarIntro = 610, FirstPinkLevel = 630, MagicWandIntro = 640,
    TapMagicWand = 650, AutoServingUnlock = 660,
    // continue offers
    TrashedFood = 700, TrashLimitBroken = 710, TrashSecondChance = 720, TrashUseSecondChance = 722, BurntFood = 730,
    BurnLimitBroken = 740, BurnSecondChance = 750, BurnUseSecondChance = 752, AngryCustomer = 760,
    AngryLimitBroken = 770, AngrySecondChance = 780, AngryUseSecondChance = 782, GoalMissedByCustomers = 790,
    ThreeCustomersIntro = 800, UseThreeCustomers = 802, GoalMissedByTime = 810, ThirtySecondsIntro = 820,
    UseThirtySeconds = 822,
    // tips and reminders
    DoubleTapBurntFood = 830, LoseUpgradeButton = 832, UltraCookerTip = 840, DoubleProfitTip = 850,
    InstantCookTip = 860, AutoServingTip = 862, EnergyBar = 870, TrashLimitReminder = 880, BurnLimitReminder = 890,
    AngryLimitReminder = 900, WorldButton = 910, RestaurantIntroCoins = 930,
    // the yacht and the golden ticket pass
    YachtLevelButton = 940, PassScoreBar = 950, PassPaidRewards = 960, PassFreeReward = 970,
    // the season
    SeasonGiftBoxBar = 980, SeasonLevelButton = 990, SeasonStars = 991, SeasonStarsLevelButton = 992,
    SeasonCropLand = 993, SeasonScoreButton = 994, SeasonWheelEntrance = 995, SeasonWheelButton = 996, SeasonWheelScoreButton = 997,
    SeasonScoreTag = 998,
    // daily tasks and the treasure hunt
    DailyTaskIcon = 1000, DailyTaskScores = 1010, TreasureHuntIcon = 1020, TreasureHuntTicket = 1030,
    TreasureHuntProgressBar = 1031, TreasureHuntChest = 1040,
    // the drink mixer
    DrinkMixerBottles = 1050, DrinkMixerRewards = 1060, DrinkMixerScore = 1070, DrinkMixerRightPlace = 1080,
    DrinkMixerWrongPlace = 1090,
    // the magic hat, the treasure quest and the album
    MagicHatIntro = 1110, TapMagicHat = 1120, FirstPickaxes = 1130, AlbumIcon = 1140, AlbumRulesButton = 1141,
    AlbumFirstSet = 1142)
