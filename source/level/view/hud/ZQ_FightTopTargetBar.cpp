#include "level/view/hud/ZQ_FightTopTargetBar.h"

#include "engine/base/Format.h"
#include "engine/time/Clock.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/engine/run/ZQ_FightScreen.h"
#include "level/view/effects/ShrinkBack.h"
#include "level/view/effects/ZQ_FightFlyAni.h"
#include "level/view/root/ZQ_FightMonoRes.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_COMPONENT(ZQ_FightTopTargetBar);

using Sound = Enum_CD11_Sounds_gt;

namespace
{
constexpr float Pulse = 1.25f;
constexpr int m_CurrentClickCountMax = 5;
constexpr float Tolerance = 0.1f; // seconds after the time for the next dish is over

ZQ_FightDataManager& Run() { return *ZQ_FightManager::Instance().FightData(); }

// Seconds, or guests. Both may have fallen below 0.
int ModeValue()
{
    const ZQ_FightDataManager::Progress& progress = Run().GetProgress();
    const bool isTime = Run().LevelCfg().m == Enum_CF2_1_m::TimeMode;
    return std::max(0, isTime ? static_cast<int>(progress.SecondsLeft) : progress.GuestsShown);
}
} // namespace

void ZQ_FightTopTargetBar::Bind(Binder& b)
{
    b.Node("ani/mode/icon", m_ModeIcon);
    b.Node("ani/mode/text", m_ModeText);
    b.Node("ani/condition/icon", m_ConditionIcon);
    b.Node("ani/ProgressBarG/iconAni", m_TargetIconAni);
    b.Node("ani/ProgressBarG/iconAni/target_icon", m_TargetIcon);
    b.Node("ani/ProgressBarG/iconAni/price", m_price);
    b.Node("ani/ProgressBarG/iconAni/price/icon", m_TargetPriceIcon);
    b.Node("ani/ProgressBarG/iconAni/price/text", m_price_text);
    b.Node("ani/ProgressBarG/iconAni/price_2", m_price_2);
    b.Node("ani/ProgressBarG/ProgressBar/bar_color", m_TargetBar);
    b.Node("ani/ProgressBarG/num_text", m_TargetText);
    b.Node("ani/commbo/batter", m_ComboBar);
    b.Node("ani/commbo/text", m_ComboText);
    b.Node("ani/commbo/time_bg/bar", m_ComboIcon);
    b.Node("ani/commbo/frozen", m_frozenAnimator);
    b.Node("CloseTarget", m_CloseTarget);
    b.Node("FlyAniContainer", m_FlyAniContainer);
}

void ZQ_FightTopTargetBar::Started()
{
    BindNodeAndEvent(*this, GetNode());
    InitUI();
    OnUpdateIcon();
    OnUpdateCombo();
}

void ZQ_FightTopTargetBar::Update()
{
    OnUpdateUI();
    OnUpdateCombo();
    for (Node* icon : {m_TargetIconAni.Get(), &m_ModeIcon->GetNode(), &m_ConditionIcon->GetNode()}) ShrinkBack(*icon);
}

// ---- what the level is about

void ZQ_FightTopTargetBar::InitUI()
{
    const CF2_1& level = Run().LevelCfg();
    const Sprite* coin = ZQ_FightScreen::GetFightCoinIcon();
    const std::string condition = ZQ_FightScreen::GetConditionIconAddress(level.lc_Real);
    m_ModeIcon->SetSprite(Sprite::Load(ZQ_FightScreen::GetModeIconAddress(level.m)));
    m_TargetIcon->SetSprite(
        level.t == Enum_CF2_1_t::EarnCoins ? coin : Sprite::Load(ZQ_FightScreen::GetTargetIconAddress(level.t)));
    m_TargetPriceIcon->SetSprite(coin);
    if (!condition.empty()) m_ConditionIcon->SetSprite(Sprite::Load(condition));
    m_ConditionIcon->GetNode().Parent()->SetActive(!condition.empty());

    m_price_text->SetText(
        Format("+{0}", level.t == Enum_CF2_1_t::EarnLikes ? Run().CookPriceGood() : Run().CookPriceFood()));
    m_ModeValue = ModeValue();
    m_ModeText->SetText(std::to_string(m_ModeValue));
    ShowTarget();
    for (Node* later : {&m_ModeIcon->GetNode(), &m_ModeText->GetNode(), &m_ConditionIcon->GetNode(),
                        &m_TargetIcon->GetNode(), &m_TargetText->GetNode(), &m_TargetBar->GetNode()})
        later->SetActive(false);
}

Image* ZQ_FightTopTargetBar::IconOf(Sign sign) const
{
    return sign == Sign::Mode ? m_ModeIcon : sign == Sign::Target ? m_TargetIcon : m_ConditionIcon;
}

void ZQ_FightTopTargetBar::Reveal(Sign sign)
{
    IconOf(sign)->GetNode().SetActive(true);
    (sign == Sign::Target ? *m_TargetIconAni : IconOf(sign)->GetNode()).SetScale(Pulse);
    if (sign == Sign::Mode) m_ModeText->GetNode().SetActive(true);
    if (sign != Sign::Target) return;
    m_TargetText->GetNode().SetActive(true);
    m_TargetBar->GetNode().SetActive(true);
    const LevelType type = Run().GetLevelType();
    const bool paysInCoins = type == LevelType::Main || type == LevelType::Pink;
    m_price->SetActive(paysInCoins && Run().LevelCfg().t != Enum_CF2_1_t::EarnCoins);
}

void ZQ_FightTopTargetBar::OnUpdateIcon()
{
    const bool isDoubled = Run().IsUsingItem(ZQ_FightDataManager::Item::DoubleProfit);
    if (isDoubled && Run().LevelCfg().t == Enum_CF2_1_t::EarnCoins) m_price_2->SetActive(true);
}

// ---- how far it is

void ZQ_FightTopTargetBar::OnUpdateUI()
{
    const int value = ModeValue();
    if (value != m_ModeValue) m_ModeText->SetText(std::to_string(m_ModeValue = value));
    m_CloseTarget->SetActive(value < 1);
    if (Run().GetProgress().Reached != m_TargetValue) ShowTarget();
}

void ZQ_FightTopTargetBar::ShowTarget()
{
    const ZQ_FightDataManager::Progress& progress = Run().GetProgress();
    m_TargetValue = progress.Reached;
    m_TargetText->SetText(Format("{0}/{1}", m_TargetValue, progress.Target));
    const float part = static_cast<float>(m_TargetValue) / static_cast<float>(std::max(1, progress.Target));
    constexpr float GrowthSpeed = 4;
    m_TargetBar->SetPercent(100 * Clamp01(part), {.atOnce = m_TargetValue == 0, .speed = GrowthSpeed});
}

void ZQ_FightTopTargetBar::AddFlyTarget(const Node* from, Action<> landed)
{
    constexpr float FlySpeed = 2.5f;
    const auto land = [this, landed = std::move(landed)] { // what flies is below this bar, and ends with it
        m_TargetIconAni->SetScale(Pulse);
        landed();
    };
    if (!from) return land();
    Node& copy = m_TargetIcon->GetNode().Copy(m_FlyAniContainer);
    copy.SetActive(true);
    copy.SetPosition(from->Position().xy());
    copy.SetWorldScale(m_TargetIcon->GetNode().WorldScale());
    auto& flight = copy.Add<ZQ_FightTargetIconAni>();
    flight.SetTarget(m_TargetIcon->GetNode(), FlySpeed);
    flight.SetCompletedTrigger([this, land] {
        land();
        ZQ_FightMonoRes::PlayEffectOnce("eff_bling", *m_TargetIconAni, 2);
        ZQKitchenSoundsManager::Play(Sound::GoalValueHitsBar);
    });
}

// ---- one dish right after the other

float ZQ_FightTopTargetBar::ComboWindow() const
{
    constexpr float Usual = 2, Frozen = 4;
    return ComboFreezeDuration > 0 ? Frozen : Usual + CurrentClickTickMaxAdd;
}

int ZQ_FightTopTargetBar::AddCombo()
{
    m_CurrentClickCount = m_CurrentClickCount % m_CurrentClickCountMax + 1;
    m_CurrentClickTick = ComboWindow() + Tolerance;
    m_ComboText->GetNode().SetScale(1.6f);
    return m_CurrentClickCount;
}

void ZQ_FightTopTargetBar::OnUpdateCombo()
{
    const bool isPaused = ZQ_FightManager::Instance().IsPause();
    if (m_CurrentClickCount > 0 && !isPaused) m_CurrentClickTick -= Clock::Delta();
    if (m_CurrentClickTick < 0) m_CurrentClickCount = 0;
    const float timeLeft = m_CurrentClickCount > 0 ? m_CurrentClickTick / ComboWindow() : 0;
    m_ComboBar->SetFill(static_cast<float>(m_CurrentClickCount) / m_CurrentClickCountMax);
    m_ComboIcon->SetFill(timeLeft);
    m_ComboText->SetText(m_CurrentClickCount > 0 ? "x" + std::to_string(m_CurrentClickCount) : "");
    ShrinkBack(m_ComboText->GetNode());

    if (ComboFreezeDuration <= 0) return;
    ComboFreezeDuration -= Clock::Delta(); // also while the level stands still
    if (ComboFreezeDuration <= 0) OnAnimationOut();
}

void ZQ_FightTopTargetBar::EnableComboFreeze()
{
    constexpr float Duration = 8;
    ComboFreezeDuration = Duration;
    m_CurrentClickTick = ComboWindow() + Tolerance;
    m_frozenAnimator->GetNode().SetActive(true);
    m_frozenAnimator->Play("combo_frozen", 0);
    ZQKitchenSoundsManager::Play(Sound::DetectiveComboFrozen);
}

Task<> ZQ_FightTopTargetBar::OnAnimationOut()
{
    co_await ZQAnimatorExt::PlayAsync(*m_frozenAnimator, "combo_frozen_out");
    if (ComboFreezeDuration <= 0) m_frozenAnimator->GetNode().SetActive(false);
}
