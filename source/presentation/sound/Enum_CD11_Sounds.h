#pragma once

#include "engine/tables/NamedEnum.h"

// The ids of all music and sound effects.
// clang-format off
NAMED_ENUM(Enum_CD11_Sounds_gt,
    None = 0,
    // music: maps, levels and event scenes
    World1Map = 1001, World1Level = 1002, World2Map = 1003, World2Level = 1006, WorldChooser = 1007,
    World3BrazilLevel = 1008, World3BrazilMap = 1009, World4MalaysiaLevelAndMap = 1010,
    CookingCompetitionScene = 1011, DiningCarScene = 1012, Season1GourmetMarket = 1013, Season2BlueSeaFeast = 1014,
    Season3MusicFestival = 1015, World5ItalyLevelAndMap = 1016, StarChefShow = 1017, World6BeijingLevelAndMap = 1018,
    Season4Thanksgiving = 1019, Season5Christmas = 1020, Season6Shawarma = 1021, Season7NewYearFeast = 1022,
    World7LevelAndMap = 1023, World8LevelAndMap = 1024, World9LevelAndMap = 1025, World10LevelAndMap = 1026,
    World11LevelAndMap = 1027, Season8Valentine = 1028, Season9SpringLuckyBar = 1029, Season10WaterFestival = 1030,
    TreasureHuntMusic = 1031, Season11LoveVow = 1032, Season12AmusementPark = 1033, Season13DayOfTheDead = 1034,
    Season14HotSpring = 1035, Season15CherryBlossom = 1036, World12LevelAndMap = 1037, World13LevelAndMap = 1038,
    World14LevelAndMap = 1039, World15LevelAndMap = 1040, Season16SunnyFarmLevel = 1041,
    Season16SunnyFarmScene = 1042, Season17Pets = 1043,
    // kinds of level
    HardLevel = 2001, ChallengeAndYachtLevel = 2002,
    // buttons and popups
    Button = 2101, PopupOpen = 2102, PopupClose = 2103, ShopPackPopupOpen = 2104, DecorationPlaced = 2106,
    DemolishAnimation = 2107, CleanUpAnimation = 2108, BuyEnergyWithDiamonds = 2110, DropDownPopup = 2111,
    DailyBonusRewardShow = 2113, BoosterSelect = 2116, PackChainUnlockDrop = 2117, PackChainFreeReward = 2118,
    GoalReached = 2119, PhotoShutter = 2120, OnePlusSixUnlockDrop = 2121, OnePlusSixFreeReward = 2122,
    // a running level and its result
    LevelStart = 3001, LevelStart2 = 3002, CustomerLike = 3003, DishCollected = 3004, CoinGained = 3005,
    LevelFailed = 3006, CandyCakeUsed = 3007, CakeActive = 3008, MagicWandUsed = 3009, TapCookFood = 3010,
    TapServe = 3011, LevelWon1 = 3012, LevelWon2 = 3013, Combo3 = 3014, Combo4 = 3015, Combo5 = 3016,
    BoosterUsed1 = 3017, BoosterUsed2 = 3018, ExtraTimeCustomersReplayUsed = 3019, TimeRunningOut = 3020,
    LevelGoalReached = 3021, LevelNewItemUnlocked = 3022, DeviceUpgradeShow = 3023, ThrowInTrash = 3024,
    LoseOfferBooster = 3025, GoalValueHitsBar = 3027, ComboOrDoubleCoins = 3028, ComboOrDoubleCoinsShort = 3029,
    ComboOrDoubleCoinsTotal = 3030, LevelChestOpen = 3031, NewRestaurantOpened = 3032, KeyIntoChest = 3033,
    UpgradeBought = 3034, WinCoinsFlyUp = 3035, WorldIslandUnlocked = 3036, WinComboCoinsCollected = 3037,
    // the piggy bank
    PiggyBankShows = 3101, PiggyBankDiamondsIn = 3102,
    // rewards arriving in the currency bar
    StarFly = 5001, StarHit = 5002, CoinsToBar1 = 5003, CoinsToBar2 = 5004, DiamondsToBar = 5005,
    BanknotesToBar = 5006, PropCollected = 5007, GiftBoxOpen = 5008,
    // rewards
    RewardPopupShow = 6001, GiftBoxFlyOpen = 6002,
    // live events
    NewTaskShows = 7001, WheelSpinStart = 7101, WheelStopReward = 7102, GoldenTicketLevelUp = 7201,
    MilestoneFirstReached = 7210, MusicEventWin = 7211, SeasonDecorationDone = 7212, TreasureChestOpen = 7213,
    TreasureChestOpenParticles = 7214, TreasureWaterBomb = 7215, TreasureGiftShows = 7216, TreasureGiftClaimed = 7217,
    TreasureGrandPrizeRound = 7218, MixerBottleIn = 7219, MixerBottleJump = 7220, MixerBottlePop = 7221,
    MixerPourIntoMachine = 7222, MixerMachineShake = 7223, MixerPointsToUnlimitedEnergy = 7224, MixerFireworks = 7225,
    MixerCorrectStand = 7226, SprintFirstPlace = 7227, CandyFactoryReward = 7228, TennisUnlimitedEnergy30m = 7229,
    CandyFactoryCandyToUi = 7230, TreasureQuestDig = 7231, TreasureQuestGemPlaced = 7232,
    TreasureQuestPhaseChange = 7233, TreasureQuestHiddenPrize = 7234, DetectiveSnowflakes = 7235,
    DetectiveComboFrozen = 7236, AlbumPackTear = 7237, AlbumCardFlyOut = 7238, AlbumNewCardFlip = 7239,
    AlbumCardFlip = 7240, AlbumCardToIcon = 7241, AlbumDuplicateToStars = 7242, AlbumSetCompleteTick = 7243,
    AlbumSetCompleteReward = 7244, AlbumSecondRound = 7245, AlbumAllSetsComplete = 7246,
    TreasureQuestEmptyCell = 7247, TreasureFirecracker = 7248, TreasureMagicHat = 7249, TreasureChestEnters = 7250,
    TennisScoreChange = 7251, TennisRankUp = 7252, TennisRankDown = 7253, SeasonWheelPointsFly = 7254,
    SeasonWheelPointsCollected = 7255, SeasonWheelCarrotHarvest = 7256, SeasonWheelUpgradeSwap = 7257,
    SeasonWheelUpgradedText = 7258, SeasonFarmHenTap = 7259, SeasonLuckyWheel1 = 7260, SeasonLuckyWheel3 = 7261,
    SeasonLuckyWheel4 = 7262,
    // cooking
    CookGeneric = 8000, FryMeat = 8001, DeepFry = 8002, FryEgg = 8003, Burnt = 8004, FryDone = 8005, PourDrink = 8006,
    MakeHotDrink = 8007, HotDrinkDone = 8008, OvenBake = 8009, OvenDone = 8010, DrinkMachineDone = 8011,
    BoilSoup = 8012, Steam = 8013, FreezerLoop = 8014, CutMeat = 8015, OvenWorking = 8016, CharcoalGrill = 8017,
    PanFry1 = 8018, PanFry2 = 8019, PanFry3 = 8020, PourDrink1 = 8021, PourDrink2 = 8022, DrinkMachineDone2 = 8023,
    OvenBaking = 8024, OvenDone1 = 8025, CookDone = 8026, DeepFry2 = 8027, FryEgg2 = 8028, CutMeat1 = 8029,
    CutMeat2 = 8030, CutMeat3 = 8031, CutMeat4 = 8032, CutMeat5 = 8033, CutVegetables1 = 8034, CutVegetables2 = 8035,
    CutVegetables3 = 8036, BoilSoup1 = 8037, BoilSoup2 = 8038, Freeze = 8039, BakeBurnt = 8040, BakeBurnt1 = 8041,
    FryBurnt = 8042, MachineMix = 8043, FoodDiscard = 8044, Scoop = 8045, CutMeat6 = 8046, SprinklePowder = 8047,
    PipeCream = 8048, GrillRack = 8049, CreamDrop = 8050, MeatOrFruitDrop = 8051, ItemFliesIn = 8052, Peel = 8053,
    Roll = 8054, Stir = 8055, BlowTorch = 8056,
    // upgrades, shop and tutorial
    UpgradeButton = 9001, UpgradeSpeedUpButton = 9002, UpgradeNewIngredient = 9003, ShopPurchase = 9004,
    GuideChalkCircle = 9005)
