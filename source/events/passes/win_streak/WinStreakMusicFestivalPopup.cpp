/*
 * Draws the music festival page and pays its completed phases one at a time. PlayProgress drives
 * it: each round refreshes the items, finds the first claimable one, lets ShowPhase move the bar,
 * curtain and sign, and then has CheckPhaseReward pay the gift. The bar percentage and curtain
 * fill last shown are kept in WinStreakDataManager, so a reopened page starts from them and
 * animates only what is new.
 */
#include "events/passes/win_streak/WinStreakMusicFestivalPopup.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"
#include "ui/widgets/ZQImageFillAnimation.h"
#include "ui/widgets/ZQTweenProgressBar.h"

REGISTER_DIALOG(WinStreakMusicFestivalTips);
REGISTER_DIALOG(WinStreakMusicFestivalPopup);
REGISTER_COMPONENT(WinStreakMusicFestivalItemView);

using Sound = Enum_CD11_Sounds_gt;

// ---- a phase

void WinStreakMusicFestivalItemView::Bind(Binder& b)
{
    b.Node("", _rootAnimator);
    b.Node("gift/icon", _animator);
    b.Node("gift/icon", _iconNormal);
    b.Node("gift/icon_open", _iconOpen);
    b.Node("gift", _itemBtn);
    b.Node("dot/level", _levelText);
    b.Node("sign/light", _lightNode);
    b.Node("sign", _signNode);
    b.Button("gift", [this] { OnItemClickCallback(this); });
    for (const char* state : {"phase", "phase_default"}) b.Animation("", state);
    for (const char* state : {"rewards_st", "rewards_standby"}) b.Animation("gift/icon", state);
}

// Only the address of the row is kept, so the row must outlive its use by this item.
void WinStreakMusicFestivalItemView::SetData(const WinStreakConfig& cfg,
                                             Action<WinStreakMusicFestivalItemView*> onItemClickCallback)
{
    m_cfg = &cfg;
    OnItemClickCallback = std::move(onItemClickCallback);
    UpdateView();
}

void WinStreakMusicFestivalItemView::UpdateView()
{
    // The level of a row counts from the start of its phase, while the label counts from the start
    // of the festival: with 5 wins before the phase and level 3, it reads 8.
    const int before =
        WinStreakDataManager::Instance().GetTotalWinCountBeforePhase(WinStreakDataManager::Music, m_cfg->phase);
    const bool isClaimed = m_cfg->IsAwardObtained();
    _levelText->SetText(std::to_string(before + m_cfg->level));
    _iconNormal->SetActive(!isClaimed);
    _iconOpen->SetActive(isClaimed);
    _itemBtn->SetEnable(!isClaimed);
    // A phase that is complete but unpaid stays dark here, so that PlaySignScaleAnimation can
    // light it at the right moment.
    _lightNode->SetActive(isClaimed);
}

void WinStreakMusicFestivalItemView::UpdateSign()
{
    _lightNode->SetActive(m_cfg->isAwardAvailable());
    _rootAnimator->Play(m_cfg->isAwardAvailable() ? "phase" : "phase_default");
    // The animator is bound to the same node as the closed gift, so it is played only while that
    // node is active.
    if (_iconNormal->IsActive()) _animator->Play(IsClaimable() ? "rewards_st" : "rewards_standby");
}

Task<> WinStreakMusicFestivalItemView::PlaySignScaleAnimation()
{
    constexpr float Pulse = 1.35f, PulseSeconds = 0.15f;
    ZQKitchenSoundsManager::Play(Sound::MilestoneFirstReached);
    _lightNode->SetActive(true);
    // The size is read before the tween starts, so the pulse returns to it: a sign at 1.2 grows to
    // 1.62 and shrinks back to 1.2.
    const Vec2 scale = _signNode->Scale(); // larger on a tablet
    Tween(*_signNode)
        .Then(ScaleTo(*_signNode, scale * Pulse), PulseSeconds, Ease::InQuad)
        .Then(ScaleTo(*_signNode, scale), PulseSeconds, Ease::InQuad);
    co_await Seconds(2 * PulseSeconds);
}

Vec2 WinStreakMusicFestivalItemView::GetGiftBoxPosition() const
{
    const Rect box = _iconNormal->WorldBox();
    return {box.Center().x, box.max.y};
}

GiftBoxParam WinStreakMusicFestivalItemView::Gift() const { return _iconNormal->GetOrAdd<ZQRewardGift>().Param(); }

// ---- the page

namespace
{
constexpr WinStreakDataManager::Type Music = WinStreakDataManager::Music;

WinStreakDataManager& Festival() { return WinStreakDataManager::Instance(); }

// Each phase has an equal share of the bars.
float PhaseShare()
{
    // Four rows give 0.25 each; the lower bound of 1 avoids a division by zero when there are no
    // rows.
    return 1 / static_cast<float>(std::max<std::size_t>(1, Festival().GetActivityData(Music).size()));
}

// Adds the phases already over to the way through the current one. With four phases, halfway
// through the third, it is 100 * 0.25 * (2 + 0.5) = 62.5.
float FestivalPercent()
{
    const auto phase = Festival().GetPhaseActivityData(Music, WinStreakDataManager::CurrentPhase);
    const float way = phase.empty() ? 0 : WinStreakPopup::WayToNext(phase, 0, Festival().WinCount(Music));
    return 100 * PhaseShare() * (static_cast<float>(Festival().GetCurrentActivityPhase(Music) - 1) + way);
}

// The curtain before the stage opens phase by phase.
float CurtainFor(int phasesOver)
{
    // With four phases the fill falls by 0.2 per phase: 0.9, 0.7, 0.5, 0.3 and 0.1.
    constexpr float Closed = 0.9f, Moves = 0.8f;
    return Closed - Moves * PhaseShare() * static_cast<float>(phasesOver);
}

void Report(const char* action, int stage)
{
    QTRPro_SGameEvent::SendEvent_Activity("winning_write_the_music", action, stage);
}
} // namespace

void WinStreakMusicFestivalPopup::Bind(Binder& b)
{
    WinStreakPopup::Bind(b);
    b.Node("Bg/content/phase", _phaseContainer);
    b.Node("Bg/content/bar", _progress);
    b.Node("backdrop/hall/mianBar", _mainBarImage);
    b.Node("Bg/content/decos/dot/level", _userWinLevel);
}

void WinStreakMusicFestivalPopup::OnStart()
{
    _phaseItem = _phaseContainer->AllBelow<Item>();
    // Bar and curtain start where the player last saw them; ShowPhase moves them on from there.
    _progress->SetPercent(Streaks().GetWinstreakActicityProgress(Music));
    _mainBarImage->SetFillAmount(Streaks().GetMusicMainBarProgress());
}

void WinStreakMusicFestivalPopup::OnShow()
{
    WinStreakPopup::OnShow();
    Report("expo", Streaks().GetCurrentActivityPhase(Music));
}

void WinStreakMusicFestivalPopup::UpdateView()
{
    // WinCount covers the current phase only, so the wins of the earlier phases are added.
    const int wins = Streaks().WinCount(Music) +
                     Streaks().GetTotalWinCountBeforePhase(Music, Streaks().GetCurrentActivityPhase(Music));
    _userWinLevel->SetText(std::to_string(wins));
    const auto& rows = Streaks().GetActivityData(Music);
    // Item i gets row i, so the items below the container must stand in the order of the rows.
    for (std::size_t i = 0; i < std::min(rows.size(), _phaseItem.size()); i++)
        _phaseItem[i]->SetData(*rows[i], [](Item* item) {
            ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerCenter,
                                               item->GetGiftBoxPosition(), item->Cfg()->GetRewardData());
        });
}

Task<> WinStreakMusicFestivalPopup::PlayProgress()
{
    co_await ShowTips(/*isAutoAction=*/true);
    while (!IsDestory() && !Config()->IsActivityFinished()) // all dialogs may have been closed during a gift
    {
        UpdateView();
        const auto reached = std::ranges::find_if(_phaseItem, &Item::IsClaimable);
        Item* item = reached == _phaseItem.end() ? nullptr : *reached;
        // Called even without a reward, since the bar may still have grown by wins within the
        // phase.
        co_await ShowPhase(item);
        if (!item) co_return;
        co_await CheckPhaseReward(*item);
    }
}

Task<> WinStreakMusicFestivalPopup::ShowPhase(Item* reached)
{
    constexpr float GrowSeconds = 0.2f, CurtainSeconds = 1, LookSeconds = 0.8f, Visible = 0.1f;
    constexpr int LastPhase = 4;
    const InputBlock block;
    // The old percentage must be read before MarkShown overwrites it, or nothing would seem to
    // have grown.
    const float before = Streaks().GetWinstreakActicityProgress(Music), now = FestivalPercent();
    const bool hasGrown = std::abs(now - before) > Visible;
    const bool isLast = hasGrown && reached && reached->Cfg()->phase == LastPhase;
    // When the last phase is reached, all four count as over; otherwise only those before the
    // current one do.
    const float curtain = CurtainFor(isLast ? LastPhase : Streaks().GetCurrentActivityPhase(Music) - 1);
    // Stored before the first wait, so a page closed halfway through the animation doesn't play it
    // again.
    MarkShown(now);
    Streaks().SetMusicMainBarProgress(curtain);

    if (hasGrown)
    {
        _progress->SetPercentWithDuration(now, GrowSeconds, {}, Ease::InOutQuart);
        co_await Seconds(GrowSeconds);
        // The page may have gone during a wait, so this is checked before its nodes are touched
        // again.
        if (IsDestory()) co_return;
    }
    if (hasGrown && reached)
    {
        _mainBarImage->AnimationToFillAmount(isLast ? 0 : curtain, // then the stage is free
                                             CurtainSeconds, {}, Ease::InOutQuart);
        co_await Seconds(CurtainSeconds);
        if (IsDestory()) co_return;
        co_await reached->PlaySignScaleAnimation();
    }
    else
        _mainBarImage->SetFillAmount(curtain);
    // Comes after the pulse, because UpdateSign lights a completed sign at once.
    for (Item* item : _phaseItem) item->UpdateSign();
    if (hasGrown && reached) co_await Seconds(LookSeconds);
}

Task<> WinStreakMusicFestivalPopup::CheckPhaseReward(Item& item)
{
    // Taken from the closed gift before the claim, since UpdateView then hides that icon.
    const GiftBoxParam gift = item.Gift();
    const auto receipt = Streaks().Claim(*item.Cfg());
    // Without a receipt nothing was paid, so there is no report and no animation.
    if (!receipt) co_return;
    item.UpdateView();
    Report("get_resource", item.Cfg()->level);
    co_await ZQGiftBoxRewardView::ShowRewardAnimation(gift, *receipt);
    // Only the claim that finishes the activity goes on from here, once its gift has been shown.
    if (!Config()->IsActivityFinished()) co_return;
    ZQKitchenSoundsManager::Play(Sound::MusicEventWin);
    Streaks().ResetAwardStatus(Music, true);
}
