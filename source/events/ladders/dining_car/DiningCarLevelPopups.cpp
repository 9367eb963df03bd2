/*
 * Ties the shared voyage popups to the dining car. The start popup takes its world, kitchen and
 * level from DiningCarKitchen() and looks the level up before it opens. The win and lose popups
 * pass TheDiningCar() to their base classes, and the two progress classes draw the steps.
 */
#include "events/ladders/dining_car/DiningCarLevelPopups.h"

#include "events/ladders/dining_car/DiningCarDataManager.h"
#include "events/ladders/dining_car/ZQ_DiningCarFightManager.h"

REGISTER_COMPONENT(ZQ_Popup_Progress_DiningCar);
REGISTER_COMPONENT(ConfirmProgress_DiningCar);
REGISTER_DIALOG(ZQ_Popup_Level_DiningCar);
REGISTER_DIALOG(ZQ_Popup_Win_DiningCar);
REGISTER_DIALOG(ZQ_Popup_Lose_DiningCar);

// ---- the steps

void ZQ_Popup_Progress_DiningCar::UpdateItemUI(int level)
{
    // The level to play is 6 after the fifth win, and there is no sixth step, so 6 is drawn as 5.
    VoyageProgress::UpdateItemUI(std::clamp(level, 1, DiningCarDataManager::LastLevel));
}

void ConfirmProgress_DiningCar::Init()
{
    ConfirmProgress_Act::Init();
    auto* steps = GetNode().Get<VoyageProgress>();
    const int level = TheDiningCar().LevelToPlay();
    // Draws the steps at the present level before the fall begins there. At level 4 they drop from
    // 4 to 1, over and over.
    steps->OnUpdateUI(level, ZQ_Popup_ActProgressEnum::Level);
    steps->PlayAniDecrease(level, 1, VoyageProgress::Repeat::ForEver);
}

// ---- the popups

Task<std::shared_ptr<ZQ_Popup_Level_DiningCar>> ZQ_Popup_Level_DiningCar::Show(std::string fromlocation)
{
    constexpr Errors DiningCarErrors{
        "迷你餐车活动关卡配置错误,fc is null：[{0}]wid={1}, kitchenId={2}, level={3}, star={4}",
        "迷你餐车关卡配置错误,cfg is null：[{0}]wid={1}, kitchenId={2}, level={3}, star={4}"};
    const int world = DiningCarKitchen().FightWorld(), kitchen = DiningCarKitchen().FightKitchen();
    int number = DiningCarKitchen().GetUserLevel();
    // With all five levels won, GetUserLevel gives 6, for which there is no level. The fifth is
    // offered instead, with a warning in the log.
    if (number > DiningCarDataManager::LastLevel)
    {
        ZQDebug::LogWarning(
            Format("迷你餐车活动关卡错误：[{0}]{1}-{2}-{3}，修正为5关", fromlocation, world, kitchen, number));
        number = DiningCarDataManager::LastLevel;
    }
    const auto level = co_await FindLevel({LevelType::DiningCar, world, kitchen, number, "开始迷你餐车关卡"},
                                          fromlocation, DiningCarErrors, IfMissing::GiveUp);
    // No popup opens without a level, so whoever uses the result has to expect null.
    if (!level) co_return nullptr;
    co_return co_await ShowOrRefresh<ZQ_Popup_Level_DiningCar>(*level);
}

ZQ_Popup_Win_DiningCar::Data ZQ_Popup_Win_DiningCar::OnSaveWin() { return VoyageWinPopup::OnSaveWin(TheDiningCar()); }
ZQ_Popup_Lose_DiningCar::ZQ_Popup_Lose_DiningCar() : VoyageLosePopup(TheDiningCar(), Parts::Result) {}
