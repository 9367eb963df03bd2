/*
 * Drives the bar from the running level's data. Init binds the nodes, writes the starting values
 * and hides most elements, which Reveal then switches on one at a time. OnUpdateUI rewrites a
 * counter only when it differs from the value last shown, while Update handles what changes by the
 * frame: the combo timer, the icons' pulse and the close target. The combo is a count with a
 * countdown: AddCombo refills the countdown, and falling below zero clears the count.
 */
#include "level/view/hud/ZQ_FightTopTargetBar.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "engine/time/Clock.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/engine/run/ZQ_FightScreen.h"
#include "level/view/effects/ShrinkBack.h"
#include "level/view/effects/ZQ_FightFlyAni.h"
#include "level/view/events/ZQ_FightTopActBar.h"
#include "level/view/hud/GoalDisplay.h"
#include "level/view/root/ZQ_FightMonoRes.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_COMPONENT(ZQ_FightTopTargetBar);

namespace
{
constexpr float IconPulse = 1.25f;
constexpr int m_CurrentClickCountMax = 5;
constexpr float m_CurrentClickTickMax = 2, ComboFreezeTime = 4; // the combo window, in seconds
constexpr float ComboGrace = 0.1f;                              // the combo outlasts its empty timer by this much
} // namespace

void ZQ_FightTopTargetBar::Bind(Binder& b)
{
    b.Node("ani/mode", m_mode);
    b.Animation("ani/mode", "beat");
    b.Animation("ani/mode", "calm");
    b.Node("ani/mode/icon", m_ModeIcon);
    b.Node("ani/mode/text", m_ModeText);
    b.Node("ani/mode/DebugText", m_DebugTextMode);
    b.Node("ani/condition_bg", m_conditionPill);
    b.Node("ani/condition_icon", m_ConditionIcon);
    b.Node("ani/ProgressBarG/iconAni", m_TargetIconAni);
    b.Node("ani/ProgressBarG/iconAni/target_icon", m_TargetIcon);
    b.Node("ani/ProgressBarG/iconAni/price", m_price);
    b.Node("ani/ProgressBarG/iconAni/price/icon", m_TargetPriceIcon);
    b.Node("ani/ProgressBarG/iconAni/price/icon_1", m_TargetPriceIcon1);
    b.Node("ani/ProgressBarG/iconAni/price/text", m_price_text);
    b.Node("ani/ProgressBarG/iconAni/price_2", m_price_2);
    b.Node("ani/ProgressBarG/ProgressBar/bar_color", m_TargetBarRect);
    b.Node("ani/ProgressBarG/reached", m_reached);
    b.Animation("ani/ProgressBarG/reached", "celebrated");
    b.Animation("ani/ProgressBarG/reached", "green");
    b.Node("ani/ProgressBarG/num_text", m_TargetText);
    b.Node("ani/RightPanel", m_TopActBar);
    b.Node("ani/commbo", m_ComboParent);
    b.Node("ani/commbo/proobj/SkillProgress/batter", m_ComboBar);
    b.Node("ani/commbo/proobj/time_bg", m_TimebgTransform);
    b.Node("ani/commbo/proobj/time_bg/bar", m_ComboIcon);
    b.Node("ani/commbo/proobj/time_bg/DebugText", m_DebugText);
    b.Node("ani/commbo/proobj/frozen", m_frozenAnimator);
    b.Animation("ani/commbo/proobj/frozen", "combo_frozen");
    b.Animation("ani/commbo/proobj/frozen", "combo_frozen_out");
}

void ZQ_FightTopTargetBar::Init()
{
    // Binding comes first, because InitUI and the events' bar both go through the bound
    // references.
    BindNodeAndEvent(*this, GetNode());
    InitUI();
    m_TopActBar->Init(TheLevel().LevelParams().m_ActDataList);
}

void ZQ_FightTopTargetBar::Update()
{
    // One reference stands for the whole binding: a frame that runs before Init would otherwise
    // reach empty references below.
    if (!m_ModeIcon) return; // not initialised
    OnUpdateCombo();
    // The goal is represented by the holder of its icon, so the price tags inside that holder
    // scale along with it.
    for (Node* icon : {m_TargetIconAni.Get(), &m_ModeIcon->GetNode(), &m_ConditionIcon->GetNode()})
        OnUpdateIconAnimation(*icon);
    if (m_CloseTarget) m_CloseTarget->SetActive(m_ShowCookingClose);
}

void ZQ_FightTopTargetBar::OnUpdateIconAnimation(Node& ani) { ShrinkBack(ani); }

// ---- the level's rules

void ZQ_FightTopTargetBar::InitUI()
{
    m_DebugText->SetActive(false);
    m_DebugTextMode->SetActive(false);
    const ZQ_FightDataManager* run = TheLevel().FightData();
    if (!run) return;

    CurrentClickTickMaxAdd = static_cast<float>(run->ComboSecondsAdd());
    const Sprite* condition = GoalDisplay::ConditionIcon(run->LevelCfg());
    m_ModeIcon->SetSprite(GoalDisplay::ModeIcon(run->LevelCfg()));
    m_TargetIcon->SetSprite(GoalDisplay::TargetIcon(run->LevelCfg()));
    m_ConditionIcon->SetSprite(condition);
    // The pill depends on whether the level has a condition icon at all. It shows from the start,
    // while the icon itself waits for Reveal.
    m_conditionPill->SetActive(condition);
    for (Image* coin : {m_TargetPriceIcon, m_TargetPriceIcon1}) coin->SetSprite(ZQ_FightScreen::GetFightCoinIcon());

    const bool isLikes = run->LevelCfg().t == Enum_CF2_1_t::EarnLikes;
    m_price_text->SetText(Format("+{0}", isLikes ? run->CookPriceGood() : run->CookPriceFood()));
    m_ModeValue = GoalDisplay::ModeValue(*run);
    m_ModeText->SetText(std::to_string(m_ModeValue));
    // Text and bar are filled before they are hidden, so Reveal only has to switch them on.
    ShowTarget();
    for (Node* hidden :
         {&m_ModeIcon->GetNode(), &m_ModeText->GetNode(), &m_ConditionIcon->GetNode(), &m_TargetIcon->GetNode(),
          &m_TargetText->GetNode(), &m_TargetBarRect->GetNode(), m_price.Get(), m_price_2.Get()})
        hidden->SetActive(false);
}

Image& ZQ_FightTopTargetBar::IconOf(Element element) const
{
    return element == Element::Mode ? *m_ModeIcon : element == Element::Target ? *m_TargetIcon : *m_ConditionIcon;
}

void ZQ_FightTopTargetBar::Reveal(Element element)
{
    Node& icon = IconOf(element).GetNode();
    icon.SetActive(true);
    // Mode and condition pulse on their own node, which Update passes to ShrinkBack. The target
    // icon is not in that list, only its holder is, so a scale of 1.25 set here would stay.
    icon.SetScale(element == Element::Target ? 1 : IconPulse);
    if (element == Element::Mode) m_ModeText->GetNode().SetActive(true);
    if (element != Element::Target) return;
    m_TargetText->GetNode().SetActive(true);
    m_TargetBarRect->GetNode().SetActive(true);
    const ZQ_FightDataManager* run = TheLevel().FightData();
    // The extra coins are worth a tag only where the goal is something else. On a coin goal,
    // OnUpdateIcon can show the doubled tag instead.
    m_price->SetActive(run && run->LevelCfg().t != Enum_CF2_1_t::EarnCoins && ZQ_FightScreen::ShowFightCoinIcon());
}

void ZQ_FightTopTargetBar::OnUpdateIcon()
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    const bool isDoubled = run && run->IsUsingItem(Enum_CD0_GConfig_data::DoubleProfit);
    if (isDoubled && run->LevelCfg().t == Enum_CF2_1_t::EarnCoins) m_price_2->SetActive(true);
}

// ---- progress

void ZQ_FightTopTargetBar::OnUpdateUI()
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    if (!run) return;
    // Comparing with the shown value also protects the clip: ShowMode starts it from the
    // beginning, so calling it without a change would keep restarting the beat.
    if (GoalDisplay::ModeValue(*run) != m_ModeValue) ShowMode(*run);
    // Read after ShowMode has refreshed the value. Update applies the flag to the close target, if
    // one was set.
    m_ShowCookingClose = m_ModeValue < 1;
    if (run->GetProgress().Reached != m_TargetValue) ShowTarget();
}

// The last seconds beat with the ticks that are heard.
void ZQ_FightTopTargetBar::ShowMode(const ZQ_FightDataManager& run)
{
    constexpr int LastSeconds = 10;
    m_ModeValue = GoalDisplay::ModeValue(run);
    m_ModeText->SetText(std::to_string(m_ModeValue));
    // Only a timed level beats, from 10 down. A level that counts customers stays calm at any
    // number.
    const bool isRunningOut = run.LevelCfg().m == Enum_CF2_1_m::TimeMode && m_ModeValue <= LastSeconds;
    m_mode->Play(isRunningOut ? "beat" : "calm", 0);
}

// The bar goes by what has landed, like the text. A win that is celebrated already has its own moment.
void ZQ_FightTopTargetBar::ShowReached() const
{
    const bool isOver = TheLevel().FightState() >= ZQ_FightState::End;
    m_reached->Play(isOver ? "green" : "celebrated", 0);
    if (!isOver) ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::LevelGoalReached);
}

void ZQ_FightTopTargetBar::ShowTarget()
{
    const ZQ_FightDataManager::Progress& progress = TheLevel().FightData()->GetProgress();
    // Must run before m_TargetValue is overwritten, since it looks for the crossing. With a goal
    // of 20, going from 18 to 21 triggers it, and going on from 21 to 23 does not.
    if (m_TargetValue < progress.Target && progress.Reached >= progress.Target) ShowReached();
    m_TargetValue = progress.Reached;
    m_TargetText->SetText(Format("{0}/{1}", m_TargetValue, progress.Target));
    // The minimum of 1 prevents a division by zero when the goal is 0. Overshooting is clamped, so
    // 21 of 20 still gives 100 percent.
    const float fraction = static_cast<float>(m_TargetValue) / static_cast<float>(std::max(1, progress.Target));
    m_TargetBarRect->SetPercent(100 * Clamp01(fraction));
}

// Sends a copy of the target icon from the given node to the bar and calls `landed` on arrival.
// Without a start node or a container there is no flight, and `landed` runs before this method
// returns, so callers must be ready for both timings.
void ZQ_FightTopTargetBar::AddFlyTarget(const Node* from, Action<> landed)
{
    constexpr float FlySpeed = 2.5f, BlingSeconds = 2;
    if (!from || !m_flyContainer)
    {
        m_TargetIconAni->SetScale(IconPulse);
        return landed();
    }
    const Node& icon = m_TargetIcon->GetNode();
    Node& copy = icon.Copy(m_flyContainer);
    copy.SetActive(true);
    copy.SetPosition(from->Position().xy());
    auto& flight = copy.Add<ZQ_FightTargetIconAni>();
    flight.SetTarget(icon, 0, FlySpeed);
    // The callback captures the holder's reference and not the bar. `landed` comes before the
    // check on the holder, so the arrival is reported even if the holder has gone, and only the
    // pulse, effect and sound are dropped.
    flight.SetCompleted([holder = m_TargetIconAni, landed = std::move(landed)](int) {
        landed();
        if (!holder) return;
        holder->SetScale(IconPulse);
        ZQ_FightMonoRes::PlayEffectOnce("eff_bling", *holder, BlingSeconds);
        ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::GoalValueHitsBar);
    });
}

ZQ_FightTopActBar& ZQ_FightTopTargetBar::TopActBar() const { return *m_TopActBar; }
void ZQ_FightTopTargetBar::CountPlate() { m_TopActBar->AddCount(ZQEnum_ActCollectType::Plate, 1); }

// ---- combo

float ZQ_FightTopTargetBar::CurrentClickTickMax() const { return m_CurrentClickTickMax + CurrentClickTickMaxAdd; }
// A freeze replaces the window with a flat 4 seconds, and the run's extension does not count on
// top of it.
float ZQ_FightTopTargetBar::ComboWindow() const { return ComboFreeze() ? ComboFreezeTime : CurrentClickTickMax(); }

int ZQ_FightTopTargetBar::AddCombo()
{
    // Counts 1 to 5 and then starts over: 4 % 5 + 1 is 5, and 5 % 5 + 1 is 1. A running combo
    // therefore never returns 0.
    m_CurrentClickCount = m_CurrentClickCount % m_CurrentClickCountMax + 1;
    m_CurrentClickTick = ComboWindow() + ComboGrace;
    OnUpdateCombo();
    return m_CurrentClickCount;
}

void ZQ_FightTopTargetBar::OnUpdateCombo()
{
    // The countdown stands still while the level is paused or no combo is running.
    if (m_CurrentClickCount > 0 && !TheLevel().IsPause()) m_CurrentClickTick -= Clock::Delta();
    if (m_CurrentClickTick < 0) m_CurrentClickCount = 0;
    ShowCombo();

    if (!ComboFreeze()) return;
    ComboFreezeDuration -= Clock::Delta(); // also while the level is paused
    // Reached once per freeze, in the frame that uses up the duration. From the next frame on, the
    // check above returns first.
    if (!ComboFreeze()) OnAnimationOut();
}

void ZQ_FightTopTargetBar::ShowCombo()
{
    const bool isCounting = m_CurrentClickCount > 0;
    m_ComboBar->SetFill(static_cast<float>(m_CurrentClickCount) / m_CurrentClickCountMax);
    // Dividing by the current window keeps the ring in proportion during a freeze. With the plain
    // window the ratio starts at 2.1 / 2 = 1.05 and reaches 0 as the combo ends.
    m_ComboIcon->SetFill(isCounting ? m_CurrentClickTick / ComboWindow() : 0);
}

void ZQ_FightTopTargetBar::EnableComboFreeze()
{
    constexpr float Duration = 8;
    ComboFreezeDuration = Duration;
    // The duration has to be set first, because ComboWindow asks whether a freeze is on: this
    // gives 4 + 0.1 seconds, not the normal window. The count is untouched, so a freeze alone
    // starts no combo.
    m_CurrentClickTick = ComboWindow() + ComboGrace;
    m_frozenAnimator->GetNode().SetActive(true);
    m_frozenAnimator->Play("combo_frozen", 0);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::DetectiveComboFrozen);
}

Task<> ZQ_FightTopTargetBar::OnAnimationOut()
{
    co_await ZQAnimatorExt::PlayAsync(*m_frozenAnimator, "combo_frozen_out");
    // A new freeze may have begun while the clip was awaited, and its icon must then stay visible.
    if (!ComboFreeze()) m_frozenAnimator->GetNode().SetActive(false);
}
