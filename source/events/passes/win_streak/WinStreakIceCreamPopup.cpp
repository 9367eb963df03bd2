#include "events/passes/win_streak/WinStreakIceCreamPopup.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Text.h"
#include "popups/rewards/ZQRewardItem.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"
#include "ui/widgets/ZQProgressBarImage.h"

REGISTER_DIALOG(WinStreakIceCreamTips);
REGISTER_DIALOG(WinStreakIceCreamPopup);
REGISTER_COMPONENT(WinStreakIceCreamRewardItemView);
REGISTER_COMPONENT(WinStreakIceCreamRewardTipView);

// ---- a tier

void WinStreakIceCreamRewardItemView::Describe(Description<WinStreakIceCreamRewardItemView>& is)
{
    is.Field("level", &WinStreakIceCreamRewardItemView::level);
}

void WinStreakIceCreamRewardItemView::Bind(Binder& b)
{
    b.Node("today", _todayNode);
    b.Node("mask", _getMask);
    b.Node("award", _awardContent);
    b.Node("", _animator);
    b.Button("", [this] { OnItemClickCallback(this); });
}

void WinStreakIceCreamRewardItemView::SetData(const WinStreakConfig& cfg,
                                              Action<WinStreakIceCreamRewardItemView*> onItemClickCallback)
{
    Cfg = &cfg;
    OnItemClickCallback = std::move(onItemClickCallback);
    UpdateView();
}

void WinStreakIceCreamRewardItemView::UpdateView()
{
    constexpr const char* ID_ANI_SHOWTIPS = "ShowTips";
    const std::vector<ZQRewardItem*> cells = _awardContent->AllBelow<ZQRewardItem>(Node::Which::All);
    for (ZQRewardItem* cell : cells) cell->GetNode().SetActive(false);
    auto cell = cells.begin();
    const CommomRewardData reward = Cfg->GetRewardData();
    for (const auto& [item, count] : reward.PropsDictionary)
    {
        if (cell == cells.end()) break;
        (*cell)->GetNode().SetActive(true);
        (*cell++)->UpdatePropItem(item, count);
    }

    const int reached = WinStreakDataManager::Instance().GetCurrentActivityLevelOfPhase(
        WinStreakDataManager::IceCream, WinStreakDataManager::CurrentPhase);
    _todayNode->SetActive(level == reached);
    _animator->SetBool(ID_ANI_SHOWTIPS, level == reached);
    _getMask->SetActive(level < reached && Cfg->IsAwardObtained());
}

// ---- its explanation

void WinStreakIceCreamRewardTipView::Bind(Binder& b) { b.Node("tips/ani/group/Text", _tipsText); }

void WinStreakIceCreamRewardTipView::ShowRewardTips(int tipsLanId, Vec2 position, Action<> callback)
{
    if (!_tipsText) BindNodeAndEvent(*this, GetNode()); // its node is off until now
    HideTips();
    _tipsText->OnSetLanCfgId(tipsLanId);
    _dismissCallback = std::move(callback);
    GetNode().SetPosition(position);
    GetNode().SetActive(true);
    m_timer = HideLater();
}

Task<> WinStreakIceCreamRewardTipView::HideLater()
{
    constexpr float VisibleSeconds = 3;
    co_await Seconds(VisibleSeconds);
    HideTips();
}

void WinStreakIceCreamRewardTipView::HideTips()
{
    if (!GetNode().IsActiveSelf()) return;
    GetNode().SetActive(false);
    std::exchange(_dismissCallback, {})();
}

// ---- the page

static float TiersPercent()
{
    constexpr float FirstTier = 0.12f; // of the bar; the others share the rest
    const WinStreakDataManager& streaks = WinStreakDataManager::Instance();
    const auto rows = streaks.GetPhaseActivityData(WinStreakDataManager::IceCream, WinStreakDataManager::CurrentPhase);
    const int reached =
        streaks.GetCurrentActivityLevelOfPhase(WinStreakDataManager::IceCream, WinStreakDataManager::CurrentPhase);
    const int wins = streaks.WinCount(WinStreakDataManager::IceCream), tiers = static_cast<int>(rows.size());
    if (reached == tiers) return 100;
    if (reached < 2) return 100 * FirstTier * static_cast<float>(wins) / static_cast<float>(rows[0]->level);
    const float beyondFirst = static_cast<float>(reached - 1) + WinStreakPopup::WayToNext(rows, reached, wins);
    return 100 * (FirstTier + (1 - FirstTier) * beyondFirst / static_cast<float>(tiers - 1));
}

void WinStreakIceCreamPopup::Bind(Binder& b)
{
    WinStreakPopup::Bind(b);
    b.Node("Bg/content", contentNode);
    b.Node("Bg/content/bar", _barContainer);
    b.Node("Bg/content/bar/bar_color", _progressBar);
    b.Node("Bg/tips", _rewardTipView);
    b.TouchMask("Bg", [this] { _rewardTipView->HideTips(); });
}

void WinStreakIceCreamPopup::OnStart()
{
    WinStreakPopup::OnStart();
    _progressBar->SetPercent(Streaks().GetWinstreakActicityProgress(ActivityType));
}

void WinStreakIceCreamPopup::UpdateView()
{
    int number = 0;
    for (const WinStreakConfig* row : Streaks().GetPhaseActivityData(ActivityType, WinStreakDataManager::CurrentPhase))
    {
        number++;
        Node* step = _barContainer->Find(Format("num_{0}/Text", number));
        Node* card = contentNode->Child(Format("card{0}", number));
        if (!step || !card) break;
        step->Get<Text>()->SetText(std::to_string(row->level));
        card->Get<WinStreakIceCreamRewardItemView>()->SetData(*row,
                                                              {this, &WinStreakIceCreamPopup::OnRewardItemClicked});
    }
}

Task<> WinStreakIceCreamPopup::PlayProgress()
{
    const float percent = TiersPercent();
    _progressBar->SetPercent(Streaks().GetWinstreakActicityProgress(ActivityType));
    _progressBar->SetPercent(percent, {.atOnce = false, .speed = BarSpeed});
    MarkShown(percent);
    co_await ShowTips(/*isAutoAction=*/true);
}

void WinStreakIceCreamPopup::OnRewardItemClicked(WinStreakIceCreamRewardItemView* card)
{
    constexpr int LastTier = 3, TierText = 9303132, LastTierText = 9303133;
    _rewardTipView->ShowRewardTips(card->Level() == LastTier ? LastTierText : TierText,
                                   card->GetNode().Position().xy());
}
