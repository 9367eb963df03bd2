/*
 * Shows the delivery race to the player, from the invitation through the drive to the prize. The
 * invitation's start button opens a race in the manager and then the race page, which gives each
 * participant a row and drives the cars from where they were last shown to their present progress.
 * After the drive the page pays a won phase, or else shows the guide if it is due. Closing a lost
 * race leads back to the invitation. Phase, score and last shown progress live in the manager, so
 * the pages can be rebuilt at each visit.
 */
#include "events/races/mini_leader_board/MiniLeaderBoardPages.h"

#include "engine/animation/Tween.h"
#include "engine/ui/Text.h"
#include "events/passes/golden_ticket/page/SuperGoldenUserText.h"
#include "events/races/screens/RaceFloatItem.h"
#include "events/races/screens/RacePage.h"
#include "events/races/screens/RankingUserItem.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "popups/schedule/PopupManager.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(MiniLeaderBoardTips);
REGISTER_DIALOG(MiniLeaderBoardPopup);
REGISTER_DIALOG(MiniLeaderBoardMainPage);
REGISTER_COMPONENT(MiniLeaderBoardGiftNode);
REGISTER_COMPONENT(MiniLeaderBoardUserItem);

namespace
{
// Phases count from 1, so the first race text is 9303195 and the third 9303197, right below
// WonText. A phase above 3 would run into the result texts, hence ShownPhase() and not
// GetCurrentPhase() is added to these.
constexpr int BeforeInvitations = 9303190, BeforeRaces = 9303194; // the texts of phases 1, 2 and 3 follow
constexpr int WonText = 9303198, LostText = 9303199, EventOverText = 9303201, LastPhaseWonText = 9303202;

void Report(const char* action, int phase) { QTRPro_SGameEvent::SendEvent_Activity("fast_food", action, phase); }
} // namespace

// ---- the prize

void MiniLeaderBoardGiftNode::Created()
{
    // The box is chosen once, at creation. It stays the same when ClaimPhase() advances the phase,
    // so the prize still comes out of the box the player raced for.
    for (Node* box : GetNode().Children()) box->SetActive(box->Name() == std::to_string(TheMiniBoard().ShownPhase()));
}

GiftBoxParam MiniLeaderBoardGiftNode::Gift() const
{
    // Looks at the box's own flag, which holds even while the gift node above it is hidden. With
    // no box active, just the node's position is given.
    for (Node* box : GetNode().Children())
        if (box->IsActiveSelf()) return box->GetOrAdd<ZQRewardGift>().Param();
    return {.worldPosition = GetNode().Position().xy()};
}

// ---- a participant

void MiniLeaderBoardUserItem::Bind(Binder& b)
{
    b.Node("avatar", _avatar);
    b.Node("avatar/frame", _avatarFrame);
    b.Node("avatar/text", _userName);
    b.Node("roadMask/road", _road);
    b.Node("roadMask/road/car", _carNode);
    b.Node("roadMask/road/car/blue", _carBlue);
    b.Node("roadMask/road/car/blue/text", _scoreBlueText);
    b.Node("roadMask/road/car/yellow", _carYellow);
    b.Node("roadMask/road/car/yellow/text", _scoreYellowText);
    b.Node("giftbox", _giftNode);
    b.Node("bg", _bgNode);
    b.Button("giftbox", [this] { _giftBoxClickCallback(this); });
}

void MiniLeaderBoardUserItem::SetData(const ZQLocRankDataAI& row, Action<MiniLeaderBoardUserItem*> giftBoxClickCallback)
{
    // Fills the references that the lines below use. The gift button reads its callback when
    // tapped, so it may be bound before the callback is set.
    BindNodeAndEvent(*this, GetNode());
    _userData = row;
    _giftBoxClickCallback = std::move(giftBoxClickCallback);
    ShowPerson();
    // The progress is filed under the node's name, such as "1", which therefore has to stay the
    // same between visits.
    const float last = TheMiniBoard().GetRankingLastProgress(GetNode().Name());
    constexpr float BeforeTheStart = -100;
    // Anchors are parts of the road's width: on a road 500 wide a new car starts at -100 / 500 =
    // -0.2, outside the road. Its avatar is scaled to 0 until UpdateView() lets it appear.
    PlaceCar(last < 0 ? BeforeTheStart / _road->Size().x : last);
    _avatar->GetNode().SetScale(last < 0 ? 0.f : 1.f);
}

// Anchored to its part of the road, it keeps that while the window changes its shape.
void MiniLeaderBoardUserItem::PlaceCar(float progress) const
{
    constexpr float Middle = 0.5f;
    _carNode->SetAnchors({{progress, Middle}, {progress, Middle}});
}

void MiniLeaderBoardUserItem::ShowPerson()
{
    const bool isPlayer = _userData.IsPlayer;
    // Only a row ranked first carries the gift; PayPhase() looks for the same rank.
    _giftNode->GetNode().SetActive(_userData.Rank == 1);
    _bgNode->SetActive(isPlayer);
    _carBlue->SetActive(isPlayer);
    _carYellow->SetActive(!isPlayer);
    _userName->SetText(TheMiniBoard().NameOf(_userData));
    if (isPlayer) _userName->GetNode().GetOrAdd<SuperGoldenUserText>();
    // Both cars get the score, though just the one in the participant's colour is visible.
    for (Text* score : {_scoreBlueText.Get(), _scoreYellowText.Get()}) score->SetText(std::to_string(_userData.Score));
    RankingUserItem::ShowAvatar(_userData, *_avatar, *_avatarFrame);
}

// Moves the car from its last shown progress to the present one and remembers the new place. The
// delay applies only to a row that hasn't been shown before; the others drive at once.
Task<> MiniLeaderBoardUserItem::UpdateView(float delay)
{
    constexpr float Visible = 0.01f, AppearSeconds = 0.3f, DriveSeconds = 0.5f;
    const std::string& name = GetNode().Name();
    const float last = TheMiniBoard().GetRankingLastProgress(name), progress = TheMiniBoard().ProgressOf(_userData);
    // Changes of up to 0.01 aren't worth a drive. A new row has last = -1, so even a progress of 0
    // differs by 1 and passes.
    if (std::abs(progress - last) <= Visible) co_return;
    // Stored before the first wait: if the page goes away during the drive, the next visit places
    // the car at its goal and doesn't drive it again.
    TheMiniBoard().UpdateRankingLastProgress(name, progress);
    if (last < 0)
    {
        co_await Seconds(delay);
        Tween(*_avatar).Then(ScaleTo(_avatar->GetNode(), 1), AppearSeconds);
        co_await Seconds(AppearSeconds);
    }
    // The start value is read from the car's anchor, where SetData() has put it, so a new car
    // drives from, say, -0.2 to 0.4.
    Tween(*_carNode).Then(
        ValueTo([this] { return _carNode->GetAnchors().min.x; }, [this](float part) { PlaceCar(part); }, progress),
        DriveSeconds);
    co_await Seconds(DriveSeconds);
}

// ---- the invitation

Task<> MiniLeaderBoardPopup::Show(Action<> completeCallback)
{
    co_await Open<MiniLeaderBoardPopup>(MiniLeaderBoardManager::RowName, std::move(completeCallback));
}

void MiniLeaderBoardPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/timeLimited/time_text", _countDownText);
    b.Node("Bg/phase/Text", _phaseText);
    b.Node("Bg/description", _descriptionText);
    b.Button("Bg/btn_start", this, &MiniLeaderBoardPopup::OnGoBtnClicked);
}

void MiniLeaderBoardPopup::OnStart()
{
    PopupBase::OnStart();
    TheMiniBoard().ForgetEndedOpening(); // the game may have slept since then, without a settlement
    // Read after the possible reset above, which sets the phase back to 1; the other way round the
    // texts would name the old phase.
    _phaseText->OnSetText(TheMiniBoard().ShownPhase());
    _descriptionText->OnSetLanCfgId(BeforeInvitations + TheMiniBoard().ShownPhase());
}

void MiniLeaderBoardPopup::OnDataAssigned() { CountDownOn(*_countDownText); }

void MiniLeaderBoardPopup::OnShow()
{
    PopupBase::OnShow();
    RaceFloatItem::ClearRedDot(TheMiniBoard());
    Report("expo", TheMiniBoard().GetCurrentPhase());
}

void MiniLeaderBoardPopup::OnGoBtnClicked()
{
    PopupManager::Instance().ClearAllPopup();
    // The race has to be open before the page is shown, because the page reads its rows, target
    // and state from the manager as it starts.
    TheMiniBoard().Open();
    OnClose([] { MiniLeaderBoardMainPage::Show(); });
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}

// ---- the race

Task<> MiniLeaderBoardMainPage::Show(Action<> completeCallback)
{
    co_await Open<MiniLeaderBoardMainPage>(MiniLeaderBoardManager::RowName, std::move(completeCallback));
}

// Prepares a race with two points for showing the page. The guide is switched off, or Drive()
// would lay the tips over it.
Task<> MiniLeaderBoardMainPage::SetStage()
{
    TheMiniBoard().OpenToAll();
    TheMiniBoard().SetShowGuidePopup(false);
    TheMiniBoard().Open();
    TheMiniBoard().IncreaseCurrentUserScore(2);
    co_return;
}

void MiniLeaderBoardMainPage::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/timeLimited/time_text", _countDownText);
    b.Node("Bg/content", _content);
    b.Node("Bg/phase/Text", _phaseText);
    b.Node("Bg/description", _descriptionText);
    b.Node("Bg/target/text", _targetText);
    b.Node("Bg/btn_play", _btnPlay);
    b.Button("Bg/btn_play", [this] { RacePage::LeadToLevel(*this, TakeClosedCallback()); });
    b.Button("Bg/btn_descri", [] { MiniLeaderBoardTips::ShowTips(); });
    b.TouchMask("", [] { ZQCommonRewardTips::HideTips(); });
}

void MiniLeaderBoardMainPage::OnStart()
{
    PopupBase::OnStart();
    for (const ZQLocRankDataAI& row : TheMiniBoard().GetRankData())
    {
        // The nodes are named "1", "2" and so on, and the count of items so far gives the next
        // name. GetRankData() puts the player first, so the player gets "1". The first name
        // without a node or item ends the loop, and further rows aren't shown.
        Node* node = _content->Child(std::to_string(_cachedUserItem.size() + 1));
        auto* item = node ? node->Get<MiniLeaderBoardUserItem>() : nullptr;
        if (!item) break;
        item->SetData(row, [](MiniLeaderBoardUserItem* tapped) {
            ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerCenter,
                                               tapped->GiftNode().GetNode(),
                                               TheMiniBoard().GetCurrentPhaseRewardConfig());
        });
        _cachedUserItem.push_back(item);
    }
    for (Node* node : _content->Children()) // a board with fewer participants
        node->SetActive(std::ranges::any_of(_cachedUserItem, [&](auto* item) { return &item->GetNode() == node; }));
}

void MiniLeaderBoardMainPage::OnDataAssigned()
{
    UpdateView();
    // An ended opening shows a fixed text, even if the schedule row still has time left to count
    // down.
    if (TheMiniBoard().IsOpeningOver()) return _countDownText->OnSetLanCfgId(OverText);
    CountDownOn(*_countDownText);
}

void MiniLeaderBoardMainPage::UpdateView()
{
    MiniLeaderBoardManager& board = TheMiniBoard();
    // Two whole days gone means the third and last day is running. A race lost then has no
    // successor, so it counts as the end of the event.
    const bool isLastDay = board.DaysOpen() == MiniLeaderBoardManager::DaysOfAnOpening;
    const bool isEventOver = !Config()->IsAvailable() || board.IsOpeningOver() || (board.IsLost() && isLastDay);
    _phaseText->OnSetText(board.ShownPhase());
    _targetText->SetText(std::to_string(board.GetCurrentRankTargetScore()));
    _btnPlay->SetActive(!isEventOver && board.GetCurrentRankState() == ZQLocRankState::Running);
    // Remembered for OnClosed(), which decides whether the invitation follows.
    NeedReStartRank = board.IsWon() || board.IsLost();
    // A win is checked first, so it is announced even when the event is over. Phases 1 and 2 get
    // WonText; 3 and 4, both shown as 3, get LastPhaseWonText.
    _descriptionText->OnSetLanCfgId(
        board.IsWon()    ? board.ShownPhase() < MiniLeaderBoardManager::Boards ? WonText : LastPhaseWonText
        : isEventOver    ? EventOverText
        : board.IsLost() ? LostText
                         : BeforeRaces + board.ShownPhase());
}

void MiniLeaderBoardMainPage::OnShow()
{
    PopupBase::OnShow();
    RaceFloatItem::ClearRedDot(TheMiniBoard());
}

void MiniLeaderBoardMainPage::OnShowed()
{
    PopupBase::OnShowed();
    // A drive that is still under way isn't started a second time, which could pay or move the
    // cars twice.
    if (m_drive.IsOver()) m_drive = Drive();
}

void MiniLeaderBoardMainPage::OnRemoved()
{
    PopupBase::OnRemoved();
    // The drive uses this page and its items, so it must not go on after they are removed.
    m_drive.End();
}

Task<> MiniLeaderBoardMainPage::Drive()
{
    constexpr float SecondsBetween = 0.1f;
    {
        // Input is blocked for the cars' drive alone. The inner scope ends the block before the
        // prize or the tips, which may need a tap.
        const InputBlock block;
        std::vector<Task<>> drives;
        float delay = 0;
        for (MiniLeaderBoardUserItem* item : _cachedUserItem)
        {
            // The drives run side by side; new rows start 0, 0.1, 0.2 seconds and so on after the
            // first.
            drives.push_back(item->UpdateView(delay));
            delay += SecondsBetween;
        }
        co_await AllOf(std::move(drives));
    }
    if (TheMiniBoard().IsWon()) co_return co_await PayPhase();
    if (TheMiniBoard().NeedShowGuidePopup())
    {
        TheMiniBoard().SetShowGuidePopup(false);
        MiniLeaderBoardTips::ShowTips();
    }
    // The page has shown the result by now, so the ended opening can be dropped. A won phase
    // returns earlier and is reset by ClaimPhase().
    if (TheMiniBoard().IsOpeningOver()) TheMiniBoard().ResetData();
}

Task<> MiniLeaderBoardMainPage::PayPhase()
{
    const auto first = std::ranges::find(_cachedUserItem, 1, [](auto* item) { return item->UserData().Rank; });
    // Gift and phase are taken before the claim, which moves the phase on: a won phase 1 would
    // otherwise be reported as 2.
    const GiftBoxParam gift = first == _cachedUserItem.end() ? GiftBoxParam() : (*first)->GiftNode().Gift();
    const int phase = TheMiniBoard().GetCurrentPhase();
    const auto receipt = TheMiniBoard().ClaimPhase();
    // Without a receipt nothing was paid, so nothing is reported or animated, and the page stays
    // open.
    if (!receipt) co_return;
    if (first != _cachedUserItem.end()) (*first)->GiftNode().GetNode().SetActive(false);
    QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::ExpressDelivery, receipt->Reward());
    Report("get_resource", phase);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::SprintFirstPlace);
    co_await ZQGiftBoxRewardView::ShowRewardAnimation(gift, *receipt);
    OnClose();
}

void MiniLeaderBoardMainPage::OnClosed()
{
    // A won phase that isn't paid yet, because the event's end closes the page, waits for the next visit.
    if (std::exchange(NeedReStartRank, false) && !TheMiniBoard().IsWon())
    {
        TheMiniBoard().SetMiniLeaderBoardOpened(false);
        // The closing callback is handed to the invitation before the base closes this page, so
        // whoever waits for it waits for the invitation too.
        if (Config() && Config()->IsAvailable()) MiniLeaderBoardPopup::Show(TakeClosedCallback());
    }
    PopupBase::OnClosed();
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}
