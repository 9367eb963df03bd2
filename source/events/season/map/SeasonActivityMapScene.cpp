/*
 * Wires up the season map's nodes and buttons, then redraws the map from the shared season state.
 * UpdateView is the hub: each refresh goes through UpdateRankingUI and UpdateRoleStatus, and in
 * the path phase also through UpdatePath, which refills the list of gift boxes. Scores, level
 * counts and ranking are read anew from the managers each time, so a change there shows only after
 * another refresh. The placement timer is started in Started and stopped in Destroyed, while the
 * countdown to the season's end calls UpdateView again when it runs out.
 */
#include "events/season/map/SeasonActivityMapScene.h"

#include "engine/animation/Tween.h"
#include "engine/base/Format.h"
#include "engine/ui/Text.h"
#include "events/season/conversation/ConversationView.h"
#include "events/season/decoration/DecorationManager.h"
#include "events/season/levels/ZQ_Popup_Level_Season.h"
#include "events/season/map/PlacementContainer.h"
#include "events/season/map/PlacementUINode.h"
#include "events/season/map/SceneWheelItem.h"
#include "events/season/popups/SeasonActivityActivityTips.h"
#include "events/season/popups/SeasonActivityGift.h"
#include "events/season/ranking/SeasonRankingManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/SeasonHarvest.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/floats/FloatPanel.h"
#include "popups/PopupBase.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/schedule/PopupDataConfig.h"
#include "presentation/sorting/ZQ2DSortEntityManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/widgets/ZQProgressBarImage.h"

REGISTER_COMPONENT(SeasonActivityMapScene);

void SeasonActivityMapScene::Bind(Binder& b)
{
    EventMapScene::Bind(b);
    b.Node("UI", UINode);
    b.Node("UI/Conversation", _conversationView);
    b.Node("UI/content", _contentNode);
    b.Node("UI/content/btn_play", _btnPlay);
    b.Node("UI/content/btn_play/Text", _levelText);
    b.Node("UI/content/btn_play_infinite", _btnPlayInfinite);
    b.Node("UI/content/photomask", _photoMask);
    b.Node("UI/content/pannel", _panelTransform);
    b.Node("UI/content/pannel/guideNode", _guideNode);
    b.Node("UI/content/pannel/bar", _progress);
    b.Node("UI/content/pannel/bar/star/icon", _starGuideNode);
    b.Node("UI/content/pannel/bar/cursor", _cursorTransform);
    b.Node("UI/content/pannel/bar/cursor/num", _cursorScoreText);
    b.Node("UI/content/btnContainer/btn_ranking", _rankingNode);
    b.Node("UI/content/btnContainer/btn_ranking/Text", _rankingText);
    b.Node("UI/content/btnContainer/btn_ranking/time_bg/Text", _rankingCountDownText);
    b.Node("UI/content/btnContainer/btn_photo", _btnPhoto);
    b.Node("UI/content/btnContainer/btn_wheel", _btnWheel);
    // A season's map may do without this node, as without the container and the wheel below, so
    // the reference can stay empty and must be tested before use.
    b.Optional("UI/content/btnContainer/btn_placement", _placementUINode);

    b.Node("Scene/Map/decoration/container", _decorationContainer);
    b.Node("Scene/Map/roleContainer", _roleContainer);
    b.Node("Scene/Map/particleContainer", _particleContainer);
    b.Node("Scene/Map/particle", _fixParticle);
    b.Node("Scene/Map/carrot_icon", _carrotSpriteRenderer);
    b.Node("Scene/Map/placement_icon", _placementSpriteRenderer);
    b.Node("Scene/Map/placementAnimationContent", _placementAnimationContent);
    b.Optional("Scene/Map/placementContainer", _placementContainer);
    b.Optional("Scene/Map/wheel", _sceneWheelItem);

    b.Button("UI/content/btn_play", this, &SeasonActivityMapScene::OnPlayClicked);
    b.Button("UI/content/btn_play_infinite", this, &SeasonActivityMapScene::OnInfinitePlayClicked);
    b.Button("UI/content/btnContainer/btn_ranking", this, &SeasonActivityMapScene::OnRankingClicked);
    b.Button("UI/content/btnContainer/btn_wheel", this, &SeasonActivityMapScene::OnBtnWheelClicked);
    b.Button("UI/content/btnContainer/btn_photo", this, &SeasonActivityMapScene::OnPhotoBtnClicked);
}

void SeasonActivityMapScene::Created()
{
    EventMapScene::Created();
    ShowSeasonCurrencyBar();
    // Figures and particles all start hidden; UpdateRoleStatus later switches on those that the
    // decorations allow, so nothing shows before the first UpdateView.
    for (const Ref<Node>& container : {_roleContainer, _particleContainer})
        for (Node* child : container->Children()) child->SetActive(false);
    // MapRendererSortManager gives a season's things a depth, and not an order.
    if (auto* byOrder = GetNode().GetBelow<ZQ2DSortEntityManager<ZQ2DSortEntity>>()) byOrder->Destroy();

    TheHarvest().InitPlacementBaseTimestamp();
    // The container on the map and the claim button in the interface are both optional. Each
    // reports a tap to its own handler, and a map without one simply has no such way to collect.
    if (_placementContainer)
        _placementContainer->SetPlacementContainerClickCallback(
            {this, &SeasonActivityMapScene::OnContainerCollectTouched});
    if (_placementUINode)
        _placementUINode->SetOnClaimBtnClickedCallback({this, &SeasonActivityMapScene::OnUICollectTouched});
}

void SeasonActivityMapScene::Started()
{
    EventMapScene::Started();
    TheHarvest().StartPlacementTimer(); // now that its views listen
    ZQEventDispatcher::AddEventAction(GameEvents::ServerTimeKnown, this, &SeasonActivityMapScene::CorrectHarvest);
}

// Without the server's time the harvest is hidden, and a wrong clock may have ripened it.
void SeasonActivityMapScene::CorrectHarvest()
{
    // The timer has already been started once in Started, so this call has to cope with one that
    // is running. The nodes are refreshed after it, to show the harvest by the corrected time.
    TheHarvest().StartPlacementTimer();
    UpdatePlacementNodesAfterCollect();
}

void SeasonActivityMapScene::Destroyed()
{
    EventMapScene::Destroyed();
    TheHarvest().StopPlacementTimer();
}

// ---- the views

void SeasonActivityMapScene::ShowSeasonCurrencyBar()
{
    // The types are combined as bit flags: three are there in every season, and STAR is added only
    // when the season asks for it. Without a currency bar nothing is set.
    const CurrencyType always = CurrencyType::DIAMOND | CurrencyType::THEW | CurrencyType::SEASON_ACTIVITY;
    if (CurrencyBar* bar = CurrencyBar::Instance())
        bar->SetDefaultState(TheSeason().NeedShowCurrencyStarBar() ? always | CurrencyType::STAR : always);
}

void SeasonActivityMapScene::UpdateView()
{
    const SeasonActivityDataManager& season = TheSeason();
    const int won = season.GetCurrentPassLevelCount(), total = season.GetTotalNormalLevel();
    const bool isOnPath = season.GetCurrentPhase() == SeasonActivityDataManager::PathPhase;
    const bool hasTasks = !DecorationManager::Instance().IsAllItemDecorated(season.CurrentSeasonActivityName());
    UpdateRankingUI();
    UpdateRoleStatus();
    _btnPhoto->SetActive(false);
    // Exactly one of the two play buttons is on. With 30 levels, 29 wins still show btn_play, and
    // the 30th win swaps it for btn_play_infinite.
    _btnPlay->SetActive(won < total);
    _btnPlayInfinite->SetActive(won >= total);
    // The label names the next level, not the last one won: 4 wins give "5". The minimum keeps it
    // at the total once all levels are won, so 30 of 30 gives "30" and not "31".
    if (isOnPath) _levelText->SetText(std::to_string(std::min(won + 1, total)));
    // On the path the tips button stays for a season without decorations, but a decoratable season
    // keeps it only while some item is still undecorated.
    m_ButtonTips->SetActive(isOnPath && (!season.IsDecoratable() || hasTasks));
    _panelTransform->SetActive(isOnPath);
    // UpdatePath appends to this list, so without clearing it each refresh would add the same
    // boxes again. Outside the path phase it stays empty.
    _giftBoxs.clear();
    if (isOnPath) UpdatePath();
}

void SeasonActivityMapScene::UpdatePath()
{
    constexpr int MostShown = 999;
    const SeasonActivityDataManager& season = TheSeason();
    // The score that the collect animation has yet to bring in is held back, so the bar stands
    // where it was before: 120 points with 20 of them pending are drawn as 100.
    const int score = season.GetCurrentUserScore() - season.ActivityCollectAnimationScore();
    const SeasonActivityDataManager::Gifts rows = season.GetRewardConfigs();
    const Node* path = _panelTransform->Child(Format("phase_{0}", season.GetCurrentPhase()));

    // The gifts are at equal distances, whatever their scores.
    float reached = 0;
    int before = 0;
    for (const SeasonActivityRewardConfig* row : rows)
    {
        // Each gift adds up to 1 for its own stretch. With gifts at 10, 30 and 60 and a score of
        // 20, the first adds 1, the second (20 - 10) / 20 = 0.5 and the third is clamped from
        // below zero to 0. That makes 1.5 of 3, or 50 percent. The rows must come in rising order
        // of score for this to hold.
        const int step = row->score - before;
        // Two gifts with the same score give a step of 0, which is skipped to avoid a division by
        // zero. The clamp stops a stretch that is long passed from counting for more than one
        // gift.
        if (step > 0) reached += std::clamp(static_cast<float>(score - before) / static_cast<float>(step), 0.0f, 1.0f);
        before = row->score;
        const Node* box = path ? path->Child(std::to_string(row->index)) : nullptr;
        auto* gift = box ? box->Get<SeasonActivityGift>() : nullptr;
        // A row without a box in the prefab is left out of the list only here, after its stretch
        // has been counted, so the bar keeps its scale.
        if (!gift) continue;
        gift->UpdateItem(*row, {this, &SeasonActivityMapScene::GiftBoxClickCallback});
        _giftBoxs.emplace_back(gift);
    }
    const float percent = rows.empty() ? 0 : 100 * reached / static_cast<float>(rows.size());
    _progress->SetPercent(percent);
    // Max serves as the bar's length here: with a Max of 600, 50 percent puts the cursor at x =
    // 300. Its height is left as it is.
    _cursorTransform->SetAt({percent / 100 * _progress->Max, _cursorTransform->At().y});
    // 999 is still written in full; from 1000 on the text is "999+", while the bar keeps using the
    // real score.
    _cursorScoreText->SetText(score > MostShown ? "999+" : std::to_string(score));
}

void SeasonActivityMapScene::UpdateRankingUI()
{
    SeasonRankingManager& ranking = TheSeasonRace();
    // The ranking entry needs a valid race and at least one level won, so a player who has just
    // arrived doesn't see it.
    const bool isShown = !ranking.IsActivityInValid() && TheSeason().GetCurrentPassLevelCount() >= 1;
    _rankingNode->SetActive(isShown);
    if (isShown) _rankingText->SetText(std::to_string(ranking.GetCurrentUserRanking()));
    ShowTimeLeft(); // also to notice the end
}

void SeasonActivityMapScene::ShowTimeLeft()
{
    if (IsSeasonOver())
        return _rankingCountDownText->SetText(ZQLanguageManager::Instance().GetLanString(PopupBase::OverText));
    // The exchange returns the old value, so the first call opens the countdown and later ones
    // leave here. Without it each UpdateView would open another countdown on the same text.
    if (std::exchange(m_isCountingDown, true)) return;
    m_seasonEnd = ZQTimeSystem::OpenCountdown(TheSeason().Row()->GetLeftCountDownTime(),
                                              {this, &SeasonActivityMapScene::OnSeasonEnded},
                                              ZQTimeSystem::WriteTo(*_rankingCountDownText));
}

void SeasonActivityMapScene::OnSeasonEnded()
{
    // The flag has to fall before UpdateView, which comes back to ShowTimeLeft. There the text of
    // a finished season is written, or, should the season not count as over yet, a new countdown
    // can start.
    m_isCountingDown = false;
    UpdateView();
}

void SeasonActivityMapScene::UpdateRoleStatus()
{
    DecorationManager& decorations = DecorationManager::Instance();
    const std::string& season = TheSeason().CurrentSeasonActivityName();
    // The nodes' names are the keys that DecorationManager is asked for, so renaming a figure or a
    // particle in the prefab changes the answer it gets.
    for (Node* figure : _roleContainer->Children())
        figure->SetActive(decorations.CanShowMapRoleItem(season, figure->Name()));
    for (Node* particle : _particleContainer->Children())
        particle->SetActive(decorations.CanShowParticleItem(season, particle->Name()));
}

// ---- buttons

void SeasonActivityMapScene::OpenLevelPopup() { ZQ_Popup_Level_Season::Show(); }
// The task isn't awaited, so the handler returns without waiting for the ranking to be closed.
void SeasonActivityMapScene::OnRankingClicked() { ShowRanking(); }
void SeasonActivityMapScene::OnBtnWheelClicked() { SceneWheelItem::OpenWheel(); }
void SeasonActivityMapScene::OnTipsClicked() { SeasonActivityActivityTips::ShowTips(); }

// The button is never shown, as long as no picture is offered to be shared.
void SeasonActivityMapScene::OnPhotoBtnClicked()
{
    constexpr float Flash = 0.4f;
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::PhotoShutter);
    _photoMask->SetActive(true);
    // The first step takes no time and makes the mask opaque at once; the second fades it out over
    // 0.4, which gives the look of a camera flash.
    Tween(*_photoMask).Then(FadeTo(*_photoMask, 1), 0).Then(FadeTo(*_photoMask, 0), Flash);
}

void SeasonActivityMapScene::GiftBoxClickCallback(SeasonActivityGift& gift)
{
    // Cfg() is set by this point, because UpdateItem stores the row before it stores the callback
    // that leads here.
    ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerLeft, gift.Picture(),
                                       gift.Cfg()->GetRewardData());
}
