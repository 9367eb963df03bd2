#include "events/races/screens/RacePage.h"

#include "engine/animation/Animator.h"
#include "engine/ui/ScrollView.h"
#include "events/races/screens/RaceFloatItem.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/currency/floating/ZQFloatAnimationHelper.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ScheduleHooks.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/language/ZQUILangText.h"
#include "ui/widgets/ZQProgressBarImage.h"

namespace
{
void ReportMilestone(const RacePage::Kind& kind, const CommomRewardData& reward, int stage)
{
    QTRPro_SGameEvent::SendEvent_ResourceGet(kind.source, reward, kind.map);
    QTRPro_SGameEvent::SendEvent_Activity(kind.activity, "get_resource", stage);
}

void ReportPrize(const RacePage::Kind& kind, const CommomRewardData& reward, int rank)
{
    QTRPro_SGameEvent::SendEvent_ResourceGet(kind.rankSource, reward, kind.map);
    QTRPro_SGameEvent::SendEvent_Activity(kind.activity, kind.prizeAction, kind.prizeStage ? kind.prizeStage : rank);
}
} // namespace

void RacePage::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/timeLimited/time_text", _countDownText);
    if (m_kind.bar) b.Node(m_kind.bar, _progress);
    if (m_kind.gifts) b.Node(m_kind.gifts, _rewardContent);
    b.Node(m_kind.board, m_boardNode);
    b.Optional("Bg/failed_text", _failedText);
    if (m_kind.comesIn)
    {
        b.Node("", m_animator);
        b.Animation("", m_kind.comesIn);
    }
    b.Button("Bg/btn_descri", this, &RacePage::ShowTips);
    b.TouchMask("", [] { ZQCommonRewardTips::HideTips(); });
}

void RacePage::OnConfig()
{
    PopupBase::OnConfig();
    if (m_kind.comesIn) OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

// A list that is still rolling would disturb the player's climb.
void RacePage::SetBoardScrolls(bool scrolls) const
{
    if (auto* list = m_boardNode->Get<ScrollView>()) list->SetEnabled(scrolls);
}

void RacePage::OnAnimationIn() { ComeIn(m_animator, m_kind.comesIn, m_kind.waits); }

void RacePage::OnStart()
{
    PopupBase::OnStart();
    ZQEventDispatcher::AddEventAction(GameEvents::ServerTimeKnown, this, &RacePage::OnServerTimeKnown);
    m_board = m_boardNode->Get<Leaderboard>();
    if (_rewardContent)
        for (RaceGiftBox* box : _rewardContent->AllBelow<RaceGiftBox>()) _giftBoxes.emplace_back(box);
    for (const Ref<RaceGiftBox>& box : _giftBoxes)
        box->SetData(m_race, [this](RaceGiftBox* tapped) { OnPhaseGiftBoxClicked(tapped); });
    if (m_race.GetUserScore() == 0) m_race.UpdateRankingLastProgress(0);
    if (_progress) _progress->SetPercent(std::max(0.f, m_race.GetRankingLastProgress()));
    m_board->Show(m_race, [this](RankingUserItem* row) { ShowTip(*row->Reward(), row->GiftBoxTransform()); });
    SetBoardScrolls(false); // until the page is shown
}

void RacePage::OnDataAssigned()
{
    if (IsOver())
    {
        ShowWhetherPaid();
        return ShowEnd();
    }
    CountDownOn(*_countDownText, [this] {
        // Countdowns tick together, so one may end up to a second early. The race wouldn't be settled yet.
        if (!IsOver() && SecondsLeft() == 1) return RacePage::OnDataAssigned();
        OnTimeUp();
        if (m_update.IsOver()) m_update = UpdateView();
    });
}

void RacePage::ShowEnd() { _countDownText->OnSetLanCfgId(OverText); }

// A race without a prize for the player may have been wiped from the map by now.
void RacePage::ShowWhetherPaid()
{
    if (_failedText)
        _failedText->SetActive(IsWiped() || m_race.GetCurrentUserRanking() > m_race.RankingRewardThreshold());
}

bool RacePage::IsWiped() const { return m_race.GetCurrentRankState() == ZQLocRankState::Invalid; }

void RacePage::OnShow()
{
    PopupBase::OnShow();
    RaceFloatItem::ClearRedDot(m_race);
    if (m_kind.reportsVisits) Report("expo", m_race.GetCurrentPhase());
}

void RacePage::OnShowed()
{
    PopupBase::OnShowed();
    if (IsDestory()) return;
    SetBoardScrolls(true);
    if (!m_isUpToDate && m_update.IsOver()) m_update = UpdateView();
    if (!Config() || IsOver() || !m_race.NeedShowGuidePopup()) return; // a race that is over can't be played
    m_race.SetShowGuidePopup(false);
    ShowTips();
}

void RacePage::OnClosed()
{
    RaceFloatItem::ClearRedDot(m_race); // its gifts have been paid
    PopupBase::OnClosed();
}

// The race has ended in the background, and is only settled by the server's time.
void RacePage::OnServerTimeKnown()
{
    if (!Config() || !IsOver() || IsWiped()) return;
    ShowEnd(); // before the settlement, as it tells the player's rank
    if (m_isUpToDate && m_update.IsOver()) m_update = UpdateView();
}

void RacePage::OnRemoved()
{
    PopupBase::OnRemoved();
    ZQEventDispatcher::RemoveEventAction(GameEvents::ServerTimeKnown, this, &RacePage::OnServerTimeKnown);
    m_update.End();
}

Task<> RacePage::UpdateView()
{
    m_isUpToDate = true;
    if (IsWiped()) co_return;
    const auto isOver = [this] { return Config() && IsOver(); };
    // Once its last gift is claimed, the row may open for the next race. This one must end all the same, or its board would stay, which
    // takes no more points.
    const bool wasOver = isOver();
    OnUpdateView();
    const int before = m_race.GetLastUserRank(), now = m_race.GetCurrentUserRanking();
    RaceFloatItem::ShowRank(m_race, now);
    if (before != now) OnRankChange(now < before);
    co_await ShowNews();
    if (wasOver || isOver()) co_await ProcessUserRankingReward();
}

Task<> RacePage::ShowNews()
{
    Task<> progress = ShowPhaseProgress();
    {
        const InputBlock block;
        co_await m_board->ShowRankChange();
        co_await ProcessAvailablePhaseRewards();
    }
    co_await std::move(progress); // it shows the gifts, which a race that is over loses next
}

Task<> RacePage::ShowPhaseProgress()
{
    constexpr float Visible = 0.1f, Speed = 3; // a third of a second for any distance
    const float before = m_race.GetRankingLastProgress(), progress = m_race.PhaseProgress();
    m_race.UpdateRankingLastProgress(progress);
    if (_progress && std::abs(progress - before) > Visible)
    {
        _progress->SetPercent(progress, {.atOnce = false, .speed = Speed});
        co_await Seconds(1 / Speed);
    }
    if (IsDestory() || IsWiped()) co_return; // once wiped, the boxes keep their ticks
    for (const Ref<RaceGiftBox>& box : _giftBoxes) box->UpdateView();
}

std::optional<RacePage::PhaseGift> RacePage::Claim(RaceGiftBox& box)
{
    if (!box.IsClaimable()) return std::nullopt;
    const GiftBoxParam picture = box.Gift();
    const auto receipt = m_race.Claim(*box.Config());
    if (!receipt) return std::nullopt;
    const int stage = m_kind.countsPaid ? m_race.GetObtainedRewardStage() : m_race.GetCurrentPhase();
    ReportMilestone(m_kind, receipt->Reward(), stage);
    return PhaseGift{&box, picture, *receipt};
}

// All are claimed before the first is shown, as the page may close between two of them. If it has closed before, they wait for the next
// visit, or for the race's end.
std::vector<RacePage::PhaseGift> RacePage::ClaimAll()
{
    std::vector<PhaseGift> gifts;
    if (IsDestory()) return gifts;
    for (const Ref<RaceGiftBox>& box : _giftBoxes)
        if (const auto gift = Claim(*box)) gifts.push_back(*gift);
    return gifts;
}

Task<> RacePage::ProcessAvailablePhaseRewards()
{
    constexpr float SecondsBetween = 0.2f;
    constexpr Vec2 ItemSize{60, 60};
    std::vector<Task<>> flights;
    for (const PhaseGift& gift : ClaimAll())
    {
        if (!gift.box) co_return;
        ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::GoalReached);
        gift.box->UpdateView();
        flights.push_back(ZQFloatAnimationHelper::ShowFloatAnimation(&gift.box->GetNode(), ItemSize, gift.receipt));
        co_await Seconds(SecondsBetween);
    }
    co_await AllOf(std::move(flights));
}

std::optional<RewardReceipt> RacePage::PayRank(RaceManager& race, const Kind& kind)
{
    struct Due
    {
        bool isRank;
        CommomRewardData reward; // as it is paid
    };
    std::vector<Due> due;
    for (const RankingRewardConfig* row : race.DueAtEnd())
        due.push_back({row->RewardType == Enum_RankingRewardConfig_RewardType::RankReward,
                       CommomRewardData::BuildRewardData(row->GetRewardData())});
    const int rank = race.GetCurrentUserRanking(), reached = race.GetCurrentPhase();
    int paid = race.GetObtainedRewardStage();
    const auto receipt = race.Settle();
    if (!receipt) return receipt;
    for (const auto& [isRank, reward] : due)
        if (isRank)
            ReportPrize(kind, reward, rank);
        else
            ReportMilestone(kind, reward, kind.countsPaid ? ++paid : reached);
    return receipt;
}

Task<> RacePage::ProcessUserRankingReward()
{
    if (const auto receipt = PayRank(m_race, m_kind)) co_await ShowRankReward(*receipt);
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}

// The gift leaves the player's row.
Task<> RacePage::ShowRankReward(RewardReceipt receipt)
{
    constexpr Vec2 ItemSize{70, 70};
    const RankingUserItem* player = m_board->PlayerItem();
    const GiftBoxParam gift = player ? player->Gift() : GiftBoxParam();
    if (player) player->HideGift();
    const CommomRewardData& reward = receipt.Reward();
    const CommomRewardData props{.PropsDictionary = reward.PropsDictionary};
    if (player && m_kind.lonePropFlies && std::ranges::distance(props.PropsDictionary) == 1 && reward == props)
        return ZQFloatAnimationHelper::ShowFloatAnimation(&player->GiftBoxTransform(), ItemSize, std::move(receipt));
    return ZQGiftBoxRewardView::ShowRewardAnimation(gift, std::move(receipt), {.title = GiftBoxOptions::YourReward()});
}

void RacePage::LeadToLevel(PopupBase& page, const Action<>& closed)
{
    const auto self = page.shared_from_this();
    PopupManager::Instance().ClearAllPopup();
    if (!ScheduleHooks::IsWorldLevelNear()) return page.OnClose(closed);
    ZQUIDialogManager::OnCloseAllDialog();
    closed();
    ScheduleHooks::LeadToWorldLevel();
}

// Gifts that are left when the page closes open above what comes next.
Task<> RacePage::OpenPhaseRewards()
{
    constexpr float SecondsBetween = 0.1f;
    const std::vector<PhaseGift> gifts = ClaimAll();
    CommomRewardData sum;
    for (const PhaseGift& gift : gifts) sum = sum + gift.receipt.Reward();
    CurrencyOwed coins(CurrencyType::COIN, sum.coin), diamonds(CurrencyType::DIAMOND, sum.diamond);
    for (const PhaseGift& gift : gifts)
    {
        coins.Settle(gift.receipt.Reward().coin);
        diamonds.Settle(gift.receipt.Reward().diamond);
        co_await OpenPhaseGift(gift);
        const InputBlock block; // or a tap on the next gift would open two
        co_await Seconds(SecondsBetween);
    }
}

Task<> RacePage::OpenPhaseGift(PhaseGift gift)
{
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::GoalReached);
    if (gift.box) gift.box->UpdateView();
    return ZQGiftBoxRewardView::ShowRewardAnimation(gift.picture, gift.receipt,
                                                    {.title = GiftBoxOptions::YourReward()});
}

void RacePage::OnPhaseGiftBoxClicked(RaceGiftBox* box)
{
    if (const auto gift = Claim(*box))
        OpenPhaseGift(*gift);
    else if (box->Config())
        ShowTip(*box->Config(), m_kind.tipsBelow ? box->GetNode() : box->Picture()); // the number is at the lower edge
}

void RacePage::ShowTip(const RankingRewardConfig& row, const Node& box) const
{
    using enum ZQCommonRewardTips::ArrowPosition;
    ZQCommonRewardTips::ShowRewardTips(m_kind.tipsBelow ? UpperRight : LowerLeft, box, row.GetRewardData());
}

void RacePage::Report(const char* action, int stage) const
{
    QTRPro_SGameEvent::SendEvent_Activity(m_kind.activity, action, stage);
}
