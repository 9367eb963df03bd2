#pragma once

#include "events/ladders/voyage/fight/VoyageLosePopup.h"
#include "events/ladders/voyage/fight/VoyageStartPopup.h"
#include "events/ladders/voyage/fight/VoyageWinPopup.h"
#include "level/popups/leave/ConfirmProgress_Act.h"

class ZQ_Popup_Progress_DiningCar final : public VoyageProgress
{
    void UpdateItemUI(int level) override; // the fifth step stays lit when all are won
};

class ZQ_Popup_Level_DiningCar final : public VoyageStartPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DiningCar/fight/Prefab/popup_level_DiningCar.prefab";
    static Data Sample() { return SampleOf(LevelType::DiningCar); }
    // Null when there is no such level. The caller's name is for the log.
    static Task<std::shared_ptr<ZQ_Popup_Level_DiningCar>> Show(std::string fromlocation);
};

class ZQ_Popup_Win_DiningCar final : public VoyageWinPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DiningCar/fight/Prefab/win_DiningCar.prefab";
    static Data OnSaveWin();
};

class ZQ_Popup_Lose_DiningCar final : public VoyageLosePopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DiningCar/fight/Prefab/Lose_DiningCar.prefab";
    ZQ_Popup_Lose_DiningCar();
};

// The steps that giving up would cost. They fall again and again.
class ConfirmProgress_DiningCar final : public ConfirmProgress_Act
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DiningCar/fight/Prefab/ConfirmProgress_DiningCar.prefab";
    static constexpr const char* Icon = "Assets/Duviriz/Act_DiningCar/icon/icon.png";
    void Init() override;
};
