// What happens on the season's map before the player is free: the story, the gifts, the popups and the lessons.

#include "config/Enum_CD2_1_Guide_gt.h"
#include "events/season/conversation/ConversationDataManager.h"
#include "events/season/conversation/ConversationView.h"
#include "events/season/map/PlacementContainer.h"
#include "events/season/map/PlacementUINode.h"
#include "events/season/map/SceneWheelItem.h"
#include "events/season/map/SeasonActivityCamera.h"
#include "events/season/map/SeasonActivityMapScene.h"
#include "events/season/popups/SeasonActivityActivityTips.h"
#include "events/season/popups/SeasonActivityCompletePopup.h"
#include "events/season/popups/SeasonActivityGift.h"
#include "events/season/ranking/SeasonRankingManager.h"
#include "events/season/ranking/SeasonRankingPopup.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "framework/core/Guarded.h"
#include "map/floats/FloatPanel.h"
#include "map/scene/MapGuide.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "popups/schedule/PopupDataConfig.h"
#include "presentation/sound/ZQBackgroundMusic.h"
#include "tutorial/screens/ZQ_GuideMap.h"

// The season's state and the first view are set up before the first wait. Then come the story, the
// reserved energy and the gifts, one after the other; the gifts lead on to the popups and lessons
// through CheckAwardComplete.
Task<> SeasonActivityMapScene::Arrive()
{
    // An empty name marks the first visit. BeginSeason fills it in, so later arrivals skip that
    // step.
    if (TheSeasonRace().GetOpenedRankingName().empty()) BeginSeason();
    TheSeason().ForgetEarlierGifts();
    ReportArrival();
    TheSeason().SetCanShowDoublePack(true);
    if (auto* music = GetNode().GetBelow<ZQBackgroundMusic>()) music->Play();
    UpdateView();

    co_await RunStep([this] { return PlayOpeningConversation(); });
    co_await RunStep([this] { return ChargeReservedEnergy(); }, MapEntry::Input::Blocked);
    co_await UpdateViewAndCheckAward();
}

// For the player, with the first visit.
void SeasonActivityMapScene::BeginSeason()
{
    TheSeason().ResetDoublePacks(); // an order of the last season may have been paid after its end
    TheSeasonRace().SetOpenedRankingName(TheSeason().CurrentSeasonActivityName());
    TheSeasonRace().StartLocalRank();
}

void SeasonActivityMapScene::ReportArrival()
{
    QTRPro_SGameEvent::SendEvent_Activity("get_activity_kitchen", "expo", TheSeason().GetObtainedReward());
}

// ---- the story

Task<> SeasonActivityMapScene::PlayOpeningConversation()
{
    if (TheSeason().IsSeasonChatCompleted()) co_return;
    // Set before the talk begins, so leaving in the middle of it doesn't bring it back next time.
    TheSeason().SetSeasonChatCompleted(true);
    co_await PlayConversation(ConversationDataManager::OpeningTask);
}

// The task is OpeningTask for the story or the id of a decoration that was just made, as Fix
// passes it.
Task<> SeasonActivityMapScene::PlayConversation(int task)
{
    const auto lines =
        ConversationDataManager::Instance().GetConversationConfigs(TheSeason().CurrentSeasonActivityName(), task);
    // Without lines the content is never hidden, so the screen doesn't flicker.
    if (lines.empty()) co_return;
    _contentNode->SetActive(false);
    {
        // Held only to the end of this block, so it is released before the content is shown again.
        const CurrencyBarState nothing(CurrencyType::NONE);
        co_await Guarded(_conversationView->StartConversation(lines));
    }
    _contentNode->SetActive(true);
    _rightFloatPanel->Show();
}

// ---- the gifts on the path

Task<> SeasonActivityMapScene::UpdateViewAndCheckAward()
{
    UpdateView();
    // This is the first gift not yet obtained, whether or not it can be claimed now.
    const auto next = std::ranges::find_if(
        _giftBoxs, [](const Ref<SeasonActivityGift>& gift) { return !gift->Cfg()->IsAwardObtained(); });
    if (next != _giftBoxs.end())
    {
        // Holds the gift itself, because the iterator points into a list that an update may refill
        // while the animation runs.
        const Ref<SeasonActivityGift> gift = *next;
        co_await RunStep([gift] { return gift->ShowCollectionAnimation(); }, MapEntry::Input::Blocked);
        UpdateView();
    }
    co_await CheckAward();
    co_await CheckAwardComplete();
}

Task<> SeasonActivityMapScene::CheckAward()
{
    const std::vector<Ref<SeasonActivityGift>> gifts = _giftBoxs; // a copy, because each update fills the list anew
    for (const Ref<SeasonActivityGift>& gift : gifts)
        if (gift->Cfg()->IsClaimable())
        {
            co_await RunStep([this, gift] { return CollectGift(*gift); });
            UpdateView();
        }
}

Task<> SeasonActivityMapScene::CollectGift(SeasonActivityGift& gift)
{
    auto* box = gift.GetNode().GetBelow<ZQRewardGift>();
    // Without a box the reward starts from the gift's own position.
    const GiftBoxParam flight = box ? box->Param() : GiftBoxParam{gift.GetNode().Position().xy()};
    // The claim comes before any animation, and without a receipt nothing is shown.
    const std::optional<RewardReceipt> reward = TheSeason().Claim(*gift.Cfg());
    if (!reward) co_return;
    // Read after the claim, so it includes this gift: with four of five obtained before, claiming
    // the fifth makes it true.
    const bool isLast = TheSeason().IsAllAwardObtained();
    if (isLast)
    {
        // The phase changes before the reward is shown, so it doesn't depend on the player
        // watching to the end.
        TheSeason().SetCurrentPhase(SeasonActivityDataManager::EndlessPhase);
        ShowSeasonCurrencyBar(); // there is nothing left to spend stars on
    }
    if (box) box->GetNode().SetActive(false);
    co_await ZQGiftBoxRewardView::ShowRewardAnimation(flight, *reward, {.title = GiftBoxOptions::YourReward()});
    if (isLast) co_await SeasonActivityCompletePopup::Show();
}

// ---- the popups

bool SeasonActivityMapScene::IsSeasonOver()
{
    PopupDataConfig* row = TheSeason().Row();
    // A missing row counts as over. The level requirement is ignored, so that a player below it
    // isn't told that the season has ended.
    return !row || !row->IsAvailable({.ignoreAvailableLevel = true});
}

Task<> SeasonActivityMapScene::CheckAwardComplete()
{
    const bool hasPlayed = TheSeason().GetCurrentPassLevelCount() >= 1;
    // Only somebody who passed a level gets the final ranking, and ShowRanking then leaves the
    // map. Others go on below.
    if (IsSeasonOver() && hasPlayed) co_return co_await ShowRanking();

    EnableCurrencyBar(); // a popup that opens another page ends the arrival
    // False means that a later call has taken over, and that one shows the lessons and the rest.
    if (!co_await ShowPopups()) co_return;
    // Cleared only now, so a call that was overtaken leaves the offer to the later one. From here
    // it is used up, even if a lesson or the ranking takes its place.
    const bool mayOfferLevel = std::exchange(NeedAutoPopLevel, false);
    const Lessons lessons = co_await ShowMapGuide();
    if (lessons == Lessons::LevelOpened) co_return;
    const bool hasShownRanking = co_await CheckRankingStatus();
    const bool isQuiet = lessons == Lessons::NoneShown && !hasShownRanking;
    if (mayOfferLevel && isQuiet) OpenLevelPopup();
}

// A popup that leads to a level clears the queue, but this call waits until the map's next step has ended. If another decoration has
// brought new popups meanwhile, both calls end with them, and only the later one may go on.
Task<bool> SeasonActivityMapScene::ShowPopups()
{
    // If call 1 is waiting while a decoration starts call 2, the counter stands at 2 when both
    // end: 1 gives false and 2 gives true.
    const int call = ++m_popupCalls;
    co_await RunStep([this] { return ShowAutomaticPopups(PopupManager::Position::Right); });
    co_return call == m_popupCalls;
}

// Once a season, the leaderboard opens by itself.
Task<bool> SeasonActivityMapScene::CheckRankingStatus()
{
    SeasonRankingManager& ranking = TheSeasonRace();
    if (!ranking.NeedShowGRankingPopup() || TheSeason().GetCurrentPassLevelCount() < 1) co_return false;
    // Cleared before the page opens, so it isn't opened by itself again.
    ranking.SetShowRankingPopup(false);
    co_await ShowRanking();
    co_return true;
}

Task<> SeasonActivityMapScene::ShowRanking()
{
    co_await SeasonRankingPopup::Show();
    // Asked after the page has closed, because the season may have ended while it was open.
    if (IsSeasonOver()) co_return OnReturnClicked();
    UpdateRankingUI(); // the other cooks have gone on, and the page has just shown it
}

// ---- the lessons

Task<SeasonActivityMapScene::Lessons> SeasonActivityMapScene::ShowMapGuide()
{
    bool hasShown = false;
    if (TheSeason().NeedShowGuidePopup())
    {
        TheSeason().SetShowGuidePopup(false);
        co_await SeasonActivityActivityTips::ShowTips();
        hasShown = true;
    }
    if (MapGuide::IsPending(Guide::SeasonLevelButton))
    {
        // The gift bar is explained only as long as the lesson of the level button is pending.
        co_await MapGuide::Show(Guide::SeasonGiftBoxBar, _guideNode, Guide::SeasonLevelButton);
        if (co_await MapGuide::Show(Guide::SeasonLevelButton, _btnPlay))
        {
            OpenLevelPopup();
            co_return Lessons::LevelOpened;
        }
    }
    // Without network time the lesson stays pending, as PlacementUINode hides itself then. The |=
    // doesn't short-circuit, so the lesson runs even if another one was shown before.
    if (!IsPlacementGuideComplete() && ZQTimeSystem::IsNetworkTimeValid()) hasShown |= co_await ShowPlacementGuide();
    // Once the wheel has been opened, the lesson about stars is left for a later call.
    if (co_await ShowWheelEntryGuide()) co_return Lessons::Shown;
    hasShown |= co_await ShowStarAndPlayGuide();
    co_return hasShown ? Lessons::Shown : Lessons::NoneShown;
}

bool SeasonActivityMapScene::IsPlacementGuideComplete() const
{
    // The bed on the map takes precedence over the button. With neither, the lesson counts as
    // complete, and ShowPlacementGuide relies on that when it uses _placementUINode unchecked.
    if (_placementContainer) return !MapGuide::IsPending(Guide::SeasonCropLand);
    return !_placementUINode || !MapGuide::IsPending(Guide::SeasonScoreButton);
}

Task<bool> SeasonActivityMapScene::ShowPlacementGuide()
{
    constexpr Vec2 Bed{380, 180};
    if (_placementContainer) return ShowGuideAt(Guide::SeasonCropLand, *_placementContainer->GetGuideNode(), Bed);
    return MapGuide::Show(Guide::SeasonScoreButton, &_placementUINode->GetNode());
}

Task<bool> SeasonActivityMapScene::ShowWheelEntryGuide()
{
    constexpr Vec2 Wheel{180, 180};
    // A wheel on the map and a wheel button have separate lessons, and only the one that fits this
    // map is looked at.
    const bool isOnMap = _sceneWheelItem;
    if (!MapGuide::IsPending(isOnMap ? Guide::SeasonWheelEntrance : Guide::SeasonWheelButton)) co_return false;
    const bool isTapped =
        isOnMap ? co_await ShowGuideAt(Guide::SeasonWheelEntrance, *_sceneWheelItem->GetGuideNode(), Wheel)
                : co_await MapGuide::Show(Guide::SeasonWheelButton, _btnWheel);
    if (isTapped) co_await SceneWheelItem::OpenWheel(); // or the ranking would open over it
    co_return isTapped;
}

Task<bool> SeasonActivityMapScene::ShowStarAndPlayGuide()
{
    const Guide guide = TheSeason().IsDecoratable() ? Guide::SeasonStarsLevelButton : Guide::SeasonStars;
    // Meant for players who haven't passed a level yet; one passed level is enough to skip it.
    if (!MapGuide::IsPending(guide) || TheSeason().GetCurrentPassLevelCount() >= 1) co_return false;
    co_return co_await ZQ_ScreenGuide::ShowAll({_starGuideNode, _btnPlay}, guide);
}

// The overlay points at things of the screen, so a thing of the map gets a stand-in there.
Task<bool> SeasonActivityMapScene::ShowGuideAt(Guide guide, const Node& place, Vec2 size)
{
    if (auto* camera = SeasonActivityCameraController::Instance()) camera->SetCameraPosition(place.Position().xy());
    const Ref<Node> target = &CreateReferenceUINode(place, size);
    const bool isTapped = co_await MapGuide::Show(guide, target);
    if (target) target->Destroy();
    co_return isTapped;
}

Node& SeasonActivityMapScene::CreateReferenceUINode(const Node& place, Vec2 size) const
{
    return MapGuide::StandIn(place, UINode, size);
}
