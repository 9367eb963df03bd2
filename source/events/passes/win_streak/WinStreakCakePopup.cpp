#include "events/passes/win_streak/WinStreakCakePopup.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/passes/win_streak/WinStreakCakeBoxes.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/schedule/PopupManager.h"
#include "presentation/animation/AnimationEventHandler.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"
#include "ui/widgets/ZQProgressBarImage.h"

REGISTER_DIALOG(WinStreakCakeTips);
REGISTER_DIALOG(WinStreakCakePopup);
REGISTER_COMPONENT(WinStreakRewardData);

namespace
{
constexpr WinStreakDataManager::Type Cake = WinStreakDataManager::Cake;
}

std::string WinStreakCakePopup::BoxSprite(const WinStreakConfig& row)
{
    constexpr int RowsOfAnEvent = 1000; // an id's last digits number its rows
    return Format("Assets/Duviriz/UI_Pub/Sprites/giftbox/gift{0}.png", row.id % RowsOfAnEvent);
}

void WinStreakCakePopup::Bind(Binder& b)
{
    WinStreakPopup::Bind(b);
    b.Node("Bg/win", _cakeAnimator);
    b.Node("Bg/content/bar", _barContainer);
    b.Node("Bg/content/bar", m_barAnimator);
    b.Animation("Bg/content/bar", ID_ANI_REFRESH);
    b.Node("Bg/content/bar/bar/bar_color", _progress);
    b.Node("Bg/content/bar_refresh", _refreshParticle);
    b.Node("Bg/content/Text", _descriptionText);
}

void WinStreakCakePopup::OnStart() { _refreshParticle->SetActive(false); }

WinStreakCakePopup::View WinStreakCakePopup::CurrentView()
{
    const int current = Streaks().GetCurrentActivityPhase(Cake), phase = Streaks().GetRewardUnObtainedLowestPhase(Cake);
    const int wins = phase < current ? Streaks().GetTotalWinCountBeforePhase(Cake, current) : Streaks().WinCount(Cake);
    return {phase, wins, Streaks().GetCurrentActivityLevelOfPhase(Cake, phase),
            Streaks().GetPhaseActivityData(Cake, phase)};
}

void WinStreakCakePopup::UpdateView()
{
    constexpr int NoWinsText = 9303111, WinsText = 9303112;
    const View view = CurrentView();
    _descriptionText->OnSetLanCfgId(view.wins > 0 ? WinsText : NoWinsText);
    for (std::size_t i = 0; i < view.rows.size(); i++)
    {
        const WinStreakConfig& row = *view.rows[i];
        Node* number = _barContainer->Child(Format("num_{0}", i + 1));
        Node* box = _barContainer->Child(Format("gift_{0}", i + 1));
        if (!number || !box) break;
        number->Get<Text>()->SetText(std::to_string(row.level));
        box->GetOrAdd<WinStreakRewardData>().Config = &row;
        box->Get<Image>()->SetSprite(Sprite::Load(BoxSprite(row)));
        box->Get<ZQUIButton>()->SetTouchedCallBack([box] { OnRewardBoxClicked(*box->Get<WinStreakRewardData>()); });
        box->Child("tick")->SetActive(row.IsAwardObtained());
        box->SetActive(true);
    }
}

void WinStreakCakePopup::OnRewardBoxClicked(const WinStreakRewardData& box)
{
    ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::UpperRight, box.GetNode().Position().xy(),
                                       box.Config->GetRewardData());
}

Task<> WinStreakCakePopup::PlayProgress()
{
    const Task<> rules = ShowTips(/*isAutoAction=*/true);
    for (;;)
    {
        if (CurrentView().phase == 2 && Streaks().NeedShowProgressRefreshAnimation(Cake)) co_await RefreshBar();
        const View view = CurrentView();
        co_await ShowProgress(view);
        while (!rules.IsOver()) co_await NextFrame(); // a box would open above them
        const auto waiting = std::ranges::find_if(view.rows, &WinStreakConfig::IsClaimable);
        if (IsDestory() || waiting == view.rows.end()) co_return;
        co_await CheckPhaseReward(**waiting);
        // All dialogs may have been closed meanwhile, as from the cards that a gift holds.
        if (IsDestory() || Config()->IsActivityFinished()) co_return;
        UpdateView();
    }
}

// The second phase begins with an empty bar and new boxes.
Task<> WinStreakCakePopup::RefreshBar()
{
    const InputBlock block;
    Streaks().SetWinstreakActicityProgress(Cake, 0);
    Streaks().SetNeedShowProgressRefreshAnimation(Cake, false);
    m_barAnimator->GetNode().GetOrAdd<AnimationEventHandler>().EventDelegate = {
        this, &WinStreakCakePopup::OnRefreshEventTriggered};
    m_barAnimator->Play(ID_ANI_REFRESH, 0);
    co_await ZQAnimatorExt::WhilePlaying(m_barAnimator, ID_ANI_REFRESH);
}

void WinStreakCakePopup::OnRefreshEventTriggered()
{
    _refreshParticle->SetActive(true);
    _progress->SetPercent(0);
    UpdateView();
}

// The cake grows beside the bar.
Task<> WinStreakCakePopup::ShowProgress(const View& view)
{
    const InputBlock block;
    const auto rows = static_cast<float>(view.rows.size());
    const bool isFull = view.reached == static_cast<int>(view.rows.size());
    const float way = isFull ? 0 : WayToNext(view.rows, view.reached, view.wins);
    const float before = Streaks().GetWinstreakActicityProgress(Cake);
    const float now = 100 * (static_cast<float>(view.reached) + way) / rows;
    _progress->SetPercent(before);
    MarkShown(now);
    m_cake = ShowCakeAnimation(Streaks().GetCurrentActivityLevel(Cake, view.phase));
    constexpr float Visible = 0.1f;
    if (std::abs(now - before) <= Visible) co_return;
    _progress->SetPercent(now, {.atOnce = false, .speed = BarSpeed});
    co_await Seconds(BarSeconds);
}

void WinStreakCakePopup::ShowLayers(int layers)
{
    m_layers = layers;
    for (int layer = 1; Node* node = _cakeAnimator->GetNode().Child(Format("layer_{0}", layer)); layer++)
        node->SetActive(layer <= layers);
}

// Each box that waits is a new layer, which drops onto the others, unless it has already done so on this page.
Task<> WinStreakCakePopup::ShowCakeAnimation(int layers)
{
    const auto waiting = std::ranges::count_if(Streaks().GetActivityData(Cake), &WinStreakConfig::IsClaimable);
    const int dropped = std::min(m_layers, layers), claimed = layers - static_cast<int>(waiting);
    ShowLayers(std::max(dropped, claimed));
    while (!IsDestory() && m_layers < layers)
    {
        ShowLayers(m_layers + 1);
        const std::string state = Format("layer_{0}", m_layers);
        _cakeAnimator->Play(state, 0);
        co_await ZQAnimatorExt::WhilePlaying(_cakeAnimator, state);
    }
}

Task<> WinStreakCakePopup::CheckPhaseReward(const WinStreakConfig& row)
{
    const auto rows = Streaks().GetPhaseActivityData(Cake, row.phase);
    const int number = static_cast<int>(std::ranges::find(rows, &row) - rows.begin()) + 1;
    const auto receipt = Streaks().Claim(row);
    if (!receipt) co_return;
    if (Node* box = _barContainer->Child(Format("gift_{0}", number))) box->SetActive(false);
    co_await WinStreakCakeGiftBoxPopup::Show(Sprite::Load(BoxSprite(row)), number, *receipt);
    if (!Config()->IsActivityFinished()) co_return;

    Streaks().ResetAwardStatus(Cake, true);
    co_await WinStreakCakeCompletePopup::Show();
    OptionsClose = ZQUIDialogOptionsClose::CloseAll;
    OnClose();
}
