/*
 * Fills in the steps of a voyage's map for the dining car: the prize, the departure, the lesson
 * and the popups. Progress and seen marks are kept in TheDiningCar(), and the scene itself adds
 * just the gift box node. Both the level item and the scene open the same start popup, and differ
 * in the name they give to the log.
 */
#include "events/ladders/dining_car/DiningCarMapScene.h"

#include "events/ladders/dining_car/DiningCarDataManager.h"
#include "events/ladders/dining_car/DiningCarLevelPopups.h"
#include "events/ladders/dining_car/DiningCarPopups.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_COMPONENT(DiningCarLevelItem);
REGISTER_COMPONENT(DiningCarLevelLabel);
REGISTER_COMPONENT(DiningCarGift);
REGISTER_COMPONENT(DiningCarMapScene);

int DiningCarLevelItem::NextLevel() const { return TheDiningCar().LevelToPlay(); }

void DiningCarLevelItem::OpenLevelPopup()
{
    ZQDebug::Log("DiningCarLevelItem touched------>");
    // The returned task is dropped, so nothing here waits for the popup.
    ZQ_Popup_Level_DiningCar::Show("DiningCarLevelItem");
}

DiningCarMapScene::DiningCarMapScene() : VoyageMapScene(TheDiningCar()) {}

void DiningCarMapScene::Bind(Binder& b)
{
    VoyageMapScene::Bind(b);
    b.Node("Scene/Map/gift", _giftBox);
}

void DiningCarMapScene::OnTipsClicked() { DiningCarActivityTips::ShowTips(); }

Task<> DiningCarMapScene::HandOutPrize()
{
    // The claim comes before the show, and without a prize there is nothing to wait for.
    if (const auto prize = ClaimPrize()) co_await ShowPrize(_giftBox, prize->reward);
}

Task<> DiningCarMapScene::Travel()
{
    ZQKitchenSoundsManager::Play("Assets/Duviriz/Act_DiningCar/Sound/whistle.ogg");
    // Makes this a coroutine that ends at once, so the caller does not wait for the whistle to
    // finish.
    co_return;
}

Task<> DiningCarMapScene::ShowLesson()
{
    if (!TheDiningCar().NeedShowGuidePopup()) co_return;
    // Cleared before the rules open, so a game that ends while they are being read does not show
    // them again.
    TheDiningCar().SetShowGuidePopup(false);
    co_await ZQUIDialogManager::ShowUntilClosed<DiningCarActivityTips>();
}

std::shared_ptr<ZQUIDialog> DiningCarMapScene::StartPopup() const
{
    return LevelStartPopup::FindOpen<ZQ_Popup_Level_DiningCar>();
}
void DiningCarMapScene::OpenLevelPopup() { ZQ_Popup_Level_DiningCar::Show("DiningCarMapScene"); }
Task<> DiningCarMapScene::ShowComplete(Action<> leave) { return DiningCarCompletePopup::Show(leave); }

void DiningCarMapScene::GiftBoxClickCallback(VoyageGift* gift)
{
    // Lists the same reward data that PayPrize claims, so the tip and the payment agree.
    ShowContents(gift->GetNode(), TheDiningCar().GetRewardConfig().GetRewardData(),
                 ZQCommonRewardTips::ArrowPosition::LowerRight);
}
