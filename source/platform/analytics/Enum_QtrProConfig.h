#pragma once

#include "engine/tables/NamedEnum.h"

// The codes that the table QtrProConfig gives an analytics name: resources, where they come from, and what they are spent on.

NAMED_ENUM(Enum_QtrProConfig_ResType, Diamond = 10001, Coin = 10002, UltraCooker = 10003, DoubleProfit = 10004,
           InstantCook = 10005, AutoServing = 10006, Cake = 10007, MagicWand = 10008, Candy = 10009,
           SecondChance = 10010, ThreeCustomers = 10011, ThirtySeconds = 10012)

NAMED_ENUM(Enum_QtrProConfig_ResSourceGet, InAppPurchase = 20001, VideoAd = 20002, MainLevel = 20003,
           LevelKeyChest = 20004, KitchenUnlock = 20005, DiamondExchange = 20006, CheckIn = 20007, RedeemCode = 20008,
           Wheel = 20009, NoviceAward = 20010, WinStreak = 20011, EventKitchen = 20012, GoldenTicketFree = 20013,
           GoldenTicketPaid = 20014, CookingCompetition = 20015, DailyTask = 20016, ExpressDelivery = 20017,
           WinStreakMusicFestival = 20018, LightningSprint = 20019, CandyDreamFactory = 20020, TreasureHunt = 20021,
           TennisMatch = 20022, GuessColor = 20023, ChainPack = 20024, LostTreasure = 20025, AlbumCollection = 20026,
           EventKitchenRankingPhase = 20027, EventKitchenRankingRank = 20028, EventKitchenWheel = 20029)

NAMED_ENUM(Enum_QtrProConfig_ResSourceUse, Upgrade = 30001, BuyEnergy = 30002, BuyProp = 30003, LevelCost = 30004,
           SecondChanceProp = 30005, SecondChanceDiamonds = 30006, ExtraOnLoseProp = 30007, ExtraOnLoseDiamonds = 30008,
           UnlimitedProp = 30009, WheelSpin = 30010, TreasureHunt = 30011)
