/*
 * Shows a level's mode, goal and lose condition, and explains a tapped icon in a shared bubble.
 * Init binds the nodes and must come before OnUpdateUI, which keeps a copy of the config so that
 * later taps can look up their text. The variant for a lost level reuses this drawing and then
 * replaces the goal's text with the progress made.
 */
#include "level/popups/widgets/ZQ_Com_LevelProp.h"

#include "engine/base/Format.h"
#include "engine/scene/ComponentClass.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/widgets/Popup_LevelTips.h"
#include "level/view/hud/GoalDisplay.h"

namespace
{
// The texts that explain the icons; 0 where there is none.
int TipOf(Enum_CF2_1_m mode)
{
    switch (mode)
    {
    case Enum_CF2_1_m::CustomerMode: return 9301100;
    case Enum_CF2_1_m::TimeMode: return 9301101;
    }
    return 0;
}

int TipOf(Enum_CF2_1_t goal)
{
    switch (goal)
    {
    case Enum_CF2_1_t::EarnCoins: return 9301104;
    case Enum_CF2_1_t::EarnLikes: return 9301102;
    case Enum_CF2_1_t::ServeDishes: return 9301103;
    }
    return 0;
}

// Each combination of conditions has a text of its own, so one tap explains them all. A level
// without a condition gets 0, which opens no bubble.
int TipOf(Enum_CF2_1_lc condition)
{
    switch (condition)
    {
    case Enum_CF2_1_lc::Angry: return 9301106;
    case Enum_CF2_1_lc::Burnt: return 9301107;
    case Enum_CF2_1_lc::Trash: return 9301105;
    case Enum_CF2_1_lc::Angry_Burnt: return 9301110;
    case Enum_CF2_1_lc::Angry_Trash: return 9301108;
    case Enum_CF2_1_lc::Burnt_Trash: return 9301109;
    case Enum_CF2_1_lc::Angry_Burnt_Trash: return 9301111;
    default: return 0;
    }
}
} // namespace

REGISTER_COMPONENT(ZQ_Com_LevelProp);
REGISTER_COMPONENT(ZQ_Com_LevelProp_Lose);

void ZQ_Com_LevelProp::Bind(Binder& b)
{
    b.Node("mode/icon", m_ModeIcon);
    b.Node("mode/text", m_ModeText);
    b.Node("target/icon", m_TargetIcon);
    b.Node("target/text", m_TargetText);
    b.Node("limit", m_LimitObject);
    b.Node("limit/icon", m_LimitIcon);
    b.Button("mode", this, &ZQ_Com_LevelProp::OnBtn_IconMode);
    b.Button("target", this, &ZQ_Com_LevelProp::OnBtn_IconTarget);
    b.Button("limit/icon", this, &ZQ_Com_LevelProp::OnBtn_IconCondition);
}

void ZQ_Com_LevelProp::Init(Popup_LevelTips* tips)
{
    m_TipsAni = tips;
    BindNodeAndEvent(*this, GetNode());
}

void ZQ_Com_LevelProp::OnUpdateUI(const CF2_1& config)
{
    // Stored before drawing, because the tap handlers read the mode, goal and condition from it.
    m_LevelConfig = config;
    UpdateLevelProp(config);
}

void ZQ_Com_LevelProp::UpdateLevelProp(const CF2_1& cfg)
{
    m_ModeText->SetText(std::to_string(cfg.m1_Real));
    m_ModeIcon->SetSprite(GoalDisplay::ModeIcon(cfg));
    m_TargetText->SetText(std::to_string(cfg.t1_Real));
    m_TargetIcon->SetSprite(GoalDisplay::TargetIcon(cfg));
    const Sprite* limit = GoalDisplay::ConditionIcon(cfg);
    // Without an icon the whole limit block is hidden, its button included.
    m_LimitObject->SetActive(limit != nullptr);
    m_LimitIcon->SetSprite(limit);
}

void ZQ_Com_LevelProp::OnBtn_IconMode() { Explain(*m_ModeIcon, TipOf(m_LevelConfig.m)); }
void ZQ_Com_LevelProp::OnBtn_IconTarget() { Explain(*m_TargetIcon, TipOf(m_LevelConfig.t)); }
void ZQ_Com_LevelProp::OnBtn_IconCondition() { Explain(*m_LimitIcon, TipOf(m_LevelConfig.lc_Real)); }

void ZQ_Com_LevelProp::Explain(const Image& icon, int text)
{
    // Does nothing when Init got no bubble or when the value has no text.
    if (m_TipsAni && text > 0) m_TipsAni->Show(icon.GetNode(), text);
}

// ---- after a loss

void ZQ_Com_LevelProp_Lose::Bind(Binder& b)
{
    // The base fields must be bound too, since UpdateLevelProp below calls the base drawing.
    ZQ_Com_LevelProp::Bind(b);
    b.Node("limit/x", m_x);
}

void ZQ_Com_LevelProp_Lose::UpdateLevelProp(const CF2_1& cfg)
{
    constexpr const char* Missed = "<color=#fe2423ff>{0}</color><color=#ac602fff>/{1}</color>";
    constexpr const char* Reached = "<color=#ac602fff>{0}</color><color=#ac602fff>/{1}</color>";
    // Runs first, as it writes the plain goal number that the lines below replace.
    ZQ_Com_LevelProp::UpdateLevelProp(cfg);
    // The cross depends on what ended the run, not on whether the level has a condition: a loss
    // for another reason leaves it off.
    m_x->SetActive(TheLevel().LoseConditionType() != Enum_CF2_1_lc::None);
    const ZQ_FightDataManager* run = TheLevel().FightData();
    // With no run there is no progress to compare, so the goal stands alone.
    if (!run) return m_TargetText->SetText(Format("<color=#ac602fff>{0}</color>", cfg.t1_Real));
    const int reached = run->GetProgress().Reached;
    // Reaching 7 of 10 paints the 7 red. At 10 of 10 both numbers are brown, since an exact match
    // counts as reached.
    m_TargetText->SetText(Format(reached < cfg.t1_Real ? Missed : Reached, reached, cfg.t1_Real));
}
