#include "events/ladders/voyage/map/VoyageMapScene.h"

#include "framework/events/ZQEventDispatcher.h"
#include "map/event/EventLevelItem.h"
#include "popups/rewards/LateRewards.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "presentation/camera/ActCameraController.h"
#include "ui/dialogs/ZQUIDialog.h"
#include "ui/screen/UIMainCamera.h"

// ---- a prize

void VoyageGift::Created()
{
    m_EnableButtonClickScaleAni = false;
    SetTouchedCallbackAction({this, &VoyageGift::OnGiftTouched});
}

GiftBoxParam VoyageGift::TakeBox()
{
    const ZQRewardGift* box = GetNode().GetBelow<ZQRewardGift>(Node::Which::All);
    if (!box) return {};
    GiftBoxParam param = box->Param();
    param.worldPosition = UIMainCamera::FromMap(param.worldPosition);
    box->GetNode().SetActive(false);
    return param;
}

// ---- the map

VoyageMapScene* VoyageMapScene::Of(const Voyage& voyage)
{
    auto* map = Scene::Current().Find<VoyageMapScene>();
    return map && &map->m_voyage == &voyage ? map : nullptr;
}

void VoyageMapScene::Started()
{
    EventMapScene::Started();
    for (VoyageGift* gift : GetNode().AllBelow<VoyageGift>(Node::Which::All))
        gift->GiftClickCallback = {this, &VoyageMapScene::GiftBoxClickCallback};
    UpdateView();
    WatchRun();
    ZQEventDispatcher::AddEventAction(GameEvents::UpdateMapFloatData, this, &VoyageMapScene::AskForNextRun);
}

void VoyageMapScene::Destroyed()
{
    ZQEventDispatcher::RemoveEventAction(GameEvents::UpdateMapFloatData, this, &VoyageMapScene::AskForNextRun);
    EventMapScene::Destroyed();
}

// A run may begin while the player looks at the map, which has no icon of the event that would notice. The schedule notices when asked.
void VoyageMapScene::AskForNextRun() { (void)m_voyage.IsOpen(); }

void VoyageMapScene::WatchRun()
{
    constexpr std::int64_t UntilNextRun = 2; // a new week counts from its first full second on
    const std::int64_t left = m_voyage.Row() ? m_voyage.Row()->GetLeftCountDownTime() : 0;
    if (left > 0) m_runEnds = ZQTimeSystem::OpenCountdown(left + UntilNextRun, {this, &VoyageMapScene::AskForNextRun});
}

void VoyageMapScene::UpdateView() { UpdateLevels(); }

Task<> VoyageMapScene::ShowNextRun()
{
    UpdateView();
    co_await NextFrame(); // the schedule notes the new run only after it has told of it
    WatchRun();
    if (StartPopup()) OpenLevelPopup();
}

Task<> VoyageMapScene::Arrive()
{
    using enum MapEntry::Input;
    AskForNextRun(); // it may have begun during the level
    UpdateView();
    co_await RunStep([this] { return ChargeReservedEnergy(); }, Blocked);
    co_await RunStep(LateRewards::Show, Blocked);
    co_await RunStep([this] { return HandOutPrize(); }, Blocked);
    if (m_isComplete) co_return co_await ShowComplete({this, &VoyageMapScene::OnReturnClicked});
    co_await RunStep([this] { return Travel(); }, Blocked);
    EnableCurrencyBar(); // a popup that opens another page ends the arrival
    co_await ShowAutomaticPopups(PopupManager::Position::Right);
    co_await RunStep([this] { return ShowLesson(); });
    if (!StartPopup()) OpenLevelPopup();
}

std::optional<Voyage::Prize> VoyageMapScene::ClaimPrize()
{
    const bool isRunning = m_voyage.IsOpen(); // a mark on a run that has closed would close the next one
    const auto prize = m_voyage.ClaimPrize();
    if (!prize) return prize;
    if (prize->isLast && isRunning) m_voyage.Finish();
    m_isComplete = prize->isLast;
    return prize;
}

Task<> VoyageMapScene::ShowPrize(VoyageGift* gift, const RewardReceipt& reward) const
{
    co_await ZQGiftBoxRewardView::ShowRewardAnimation(gift ? gift->TakeBox() : GiftBoxParam(), reward);
}

void VoyageMapScene::ShowContents(const Node& place, const CommomRewardData& reward,
                                  ZQCommonRewardTips::ArrowPosition arrow)
{
    ZQCommonRewardTips::ShowRewardTips(arrow, place.Position().xy(), reward,
                                       {.sceneCamera = ActCameraController::Instance()->CachedCamera()});
}
