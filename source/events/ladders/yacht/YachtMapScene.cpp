/*
 * Moves the boat and the camera along the yacht's route and hands out the boxes. On entry the boat
 * is put where it was last seen, so that Travel can sail it on to the level to play; HandOutPrize
 * stops at a box on the way. The data manager holds the level, the last level shown and the
 * first-visit flag, and calls back into the open scene when its data changes. Steps that move
 * something are coroutines, and each waits for its animation before it goes on.
 */
#include "events/ladders/yacht/YachtMapScene.h"

#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "events/ladders/yacht/YachtCamera.h"
#include "events/ladders/yacht/YachtDataManager.h"
#include "events/ladders/yacht/YachtLevelPopups.h"
#include "events/ladders/yacht/YachtMapItems.h"
#include "events/ladders/yacht/YachtPopups.h"
#include "map/scene/MapGuide.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_COMPONENT(YachtMapScene);

// Shrinks the box to nothing and then removes it. The block on input lasts for the whole
// coroutine, and the node has to stay alive until the tween is over.
static Task<> PutAway(Node& gift)
{
    constexpr float ShrinkSeconds = 0.5f;
    const InputBlock block;
    co_await EndOf(Tween(gift).Then(ScaleTo(gift, 0), ShrinkSeconds));
    gift.Destroy();
}

YachtMapScene::YachtMapScene() : VoyageMapScene(TheYacht()) {}

void YachtMapScene::Bind(Binder& b)
{
    VoyageMapScene::Bind(b);
    b.Node("Scene/Map/boat", boat);
    b.Node("Scene/Map/giftContainer/gift4/ani", m_BalloonAnimator);
    b.Node("UI/content/btnStart", m_start);
}

void YachtMapScene::Started()
{
    // Comes before anything here reads the level, so that the views and the boat's place follow
    // from the settled state.
    TheYacht().SettleUnfinishedLevel();
    VoyageMapScene::Started();
    // The data manager is a singleton and keeps this pointer to the scene, so Destroyed has to
    // clear it.
    TheYacht().OnDataChangedCallback = {this, &YachtMapScene::UpdateView};
    if (TheYacht().NeedShowInitBoatAnimation()) // it waits at the quay, while the last level is shown first
    {
        if (auto* camera = YachtCameraController::Instance())
            camera->SetCameraPosition(PlaceOf(YachtDataManager::LastLevel));
        // The boat keeps its place from the prefab, from which Travel starts the first trip.
        return;
    }
    const int level = TheYacht().LevelToPlay(), lastShown = TheYacht().LastShownLevel();
    // Last seen at 7 with 8 to play, it starts at 7 and sails later. After a fall from 8 to 6 it
    // starts at 6 straight away. A stored 0 means that there is no earlier place to start from.
    PlaceBoat(lastShown > 0 ? std::min(level, lastShown) : level);
}

void YachtMapScene::Destroyed()
{
    TheYacht().OnDataChangedCallback = {};
    VoyageMapScene::Destroyed();
}

void YachtMapScene::UpdateView()
{
    VoyageMapScene::UpdateView();
    m_start->UpdateView();
}

void YachtMapScene::OnTipsClicked() { YachtActivityTips::ShowTips(); }

// ---- the boat

float YachtMapScene::PlaceOf(int level) const
{
    // Level 21, after the last win, shares the place of level 20.
    const EventLevelItem* item = FindLevelItem(std::min(level, YachtDataManager::LastLevel));
    // Without an item the boat's own place is returned, so a caller finds nothing to move.
    return item ? item->GetNode().Position().x : boat->Position().x;
}

void YachtMapScene::PlaceBoat(int level)
{
    boat->SetPosition(Vec2{PlaceOf(level), boat->Position().y});
    if (auto* camera = YachtCameraController::Instance()) camera->SetCameraPosition(boat->Position().x);
}

Task<> YachtMapScene::SailTo(float x, float seconds, Ease ease)
{
    // The camera is told to follow before the tween begins, so it goes along from the start.
    if (auto* camera = YachtCameraController::Instance()) camera->FollowTarget(boat);
    co_await EndOf(Tween(*boat).Then(MoveTo(*boat, {x, boat->Position().y}), seconds, ease));
}

Task<> YachtMapScene::ShowRoute()
{
    constexpr float PanSeconds = 1.5f;
    auto* camera = YachtCameraController::Instance();
    if (!camera) co_return;
    // This is where the pan ends: the place nearest to the waiting boat that the camera's bounds
    // allow. The pan sets out from wherever the camera is now, which Started has put at the last
    // level.
    const float start = camera->ClampToBounds(boat->Position().xy()).x;
    const auto pan = ValueTo([camera] { return camera->GetNode().Position().x; },
                             [camera](float x) { camera->SetCameraPosition(x); }, start);
    co_await EndOf(Tween(*camera).Then(pan, PanSeconds, Ease::InQuart));
}

// ---- the arrival

Task<> YachtMapScene::HandOutPrize()
{
    const YachtRewardConfig* row = TheYacht().GetNotObtainedRewardConfig();
    if (!row) co_return;
    const Ref<YachtGift> gift = FindGift(row->lv);
    // Without a box or a stopping place in the scene the boat stays put, and the prize is still
    // claimed.
    if (const auto* stop = gift ? gift->GetNode().GetBelow<YachtGiftPosition>() : nullptr)
        co_await SailTo(stop->GetNode().Position().x, 1, Ease::InOutQuint);
    // Worked out before the claim, after which the row is no longer used.
    const bool isUnderBalloon = row->lv == YachtDataManager::LastLevel;
    const auto prize = ClaimPrize();
    // A claim that yields nothing ends the visit to the box before the balloon opens or a reward
    // is shown.
    if (!prize) co_return;
    if (isUnderBalloon) m_BalloonAnimator->Play("Open");
    co_await ShowPrize(gift, prize->reward);
    // The box of the last prize stays on the map.
    if (gift && !prize->isLast) co_await PutAway(gift->GetNode());
}

Task<> YachtMapScene::Travel()
{
    // Kept in a local, as it is needed both before and after the sailing.
    const bool isFirstVisit = TheYacht().NeedShowInitBoatAnimation();
    if (isFirstVisit) co_await ShowRoute();
    const int level = TheYacht().LevelToPlay();
    // PlaceBoat uses the same lookup, so a boat already at its level compares equal, and neither
    // the horn nor the trip follows.
    if (const float x = PlaceOf(level); x != boat->Position().x)
    {
        ZQKitchenSoundsManager::Play("Assets/Duviriz/Act_YachtActivity/Sound/horn.ogg");
        co_await SailTo(x, 2, Ease::InQuart);
    }
    // Stored only at the end, so a first visit that is broken off shows the route again.
    if (isFirstVisit) TheYacht().SetInitBoatAnimationFinished();
}

Task<> YachtMapScene::ShowLesson()
{
    constexpr auto LevelButton = Enum_CD2_1_Guide_gt::YachtLevelButton;
    // The next Started reads this to place the boat.
    TheYacht().SetLastShownLevel(TheYacht().LevelToPlay());
    co_await MapGuide::Show(LevelButton, &m_start->GetNode());
}

std::shared_ptr<ZQUIDialog> YachtMapScene::StartPopup() const
{
    return LevelStartPopup::FindOpen<ZQ_Popup_Level_Yacht>();
}
void YachtMapScene::OpenLevelPopup()
{
    // The level is 21 once all are won, and then there is none to offer.
    if (TheYacht().LevelToPlay() <= YachtDataManager::LastLevel) m_start->OnStartButtonClicked();
}
Task<> YachtMapScene::ShowComplete(Action<> leave) { return YachtActivityCompletePopup::Show(leave); }

// ---- the boxes

YachtGift* YachtMapScene::FindGift(int level) const
{
    const auto gifts = GetNode().AllBelow<YachtGift>();
    // Boxes handed out earlier were removed when they started, so null is a normal result here.
    const auto found = std::ranges::find(gifts, level, &YachtGift::RewardLevel);
    return found == gifts.end() ? nullptr : *found;
}

void YachtMapScene::GiftBoxClickCallback(VoyageGift* gift)
{
    // The cast relies on each box of this map being a YachtGift.
    const YachtRewardConfig* row = static_cast<YachtGift*>(gift)->Row();
    const auto* box = gift->GetNode().GetBelow<ZQRewardGift>(Node::Which::All);
    if (row && box) ShowContents(box->GetNode(), row->GetRewardData(), ZQCommonRewardTips::ArrowPosition::LowerCenter);
}
