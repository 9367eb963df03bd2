#pragma once

// The game's events. What comes with an event stands behind it. The numbers are fixed: tables and saves hold them.
enum class Enum_CD0_GConfig_event {
    SaveData = 120001,

    // A rule of the level was broken.
    TriggerNoLostCustomer = 120101,
    TriggerNoBurn = 120102,
    TriggerNoTrash = 120103,

    FightStart = 121001,
    FightWin = 121002,
    FightBackToMain = 121003,
    FightLose = 121004,
    ShowFightGoal = 122001,
    FightGoalAnimPlay = 122002,
    ShowLevelInfoPopup = 126001,

    // What the player owns changes by an int: less than 0 is spent.
    AddCoin = 129001,
    AddDiamond = 129002,
    AddStar = 129003,
    AddEnergy = 129004,
    AddUnlimitedEnergyTime = 129005, // seconds
    AddBanknote = 129006,

    GuideCurrentId = 200001,
    GuideData = 200002,

    UpdateMapFloatData = 210001,     // what the icons on the map's edges show has changed
    MainSceneLoadingRemoved = 210002 // the map can be seen
};
