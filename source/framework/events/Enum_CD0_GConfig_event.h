#pragma once

// The ids of the game's events; GameEvents.h declares their arguments. Tables and saves hold these numbers.
enum class Enum_CD0_GConfig_event {
    SaveData = 120001,

    // A level's lose condition was triggered.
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

    // A currency changes by a signed amount.
    AddCoin = 129001,
    AddDiamond = 129002,
    AddStar = 129003,
    AddEnergy = 129004,
    AddUnlimitedEnergyTime = 129005, // seconds
    AddBanknote = 129006,

    GuideCurrentId = 200001,
    GuideData = 200002,

    UpdateMapFloatData = 210001,     // the data behind the map's float icons has changed
    MainSceneLoadingRemoved = 210002 // the loading screen over the map is gone
};
