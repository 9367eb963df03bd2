/*
 * Fills the row of icons and texts from a run's level row and its progress. It takes a snapshot at
 * each call of OnUpdateUI, so the caller must call again to show a change.
 */
#include "level/popups/ZQ_Com_LevelProp.h"

#include "engine/base/Format.h"
#include "engine/scene/ComponentClass.h"
#include "level/engine/run/ZQ_FightDataManager.h"
#include "level/engine/run/ZQ_FightScreen.h"

REGISTER_COMPONENT(ZQ_Com_LevelProp);

void ZQ_Com_LevelProp::Bind(Binder& b)
{
    b.Node("mode/icon", m_ModeIcon);
    b.Node("mode/text", m_ModeText);
    b.Node("target/icon", m_TargetIcon);
    b.Node("target/text", m_TargetText);
    b.Node("condition", m_ConditionObject);
    b.Node("condition/icon", m_ConditionIcon);
}

void ZQ_Com_LevelProp::OnUpdateUI(const ZQ_FightDataManager& run)
{
    // Binds the nodes first, since the references used below are set in Bind.
    BindNodeAndEvent(*this, GetNode());
    const CF2_1& level = run.LevelCfg();
    const ZQ_FightDataManager::Progress& progress = run.GetProgress();
    // Cuts off fractions and stops at zero: 65.9 seconds become 65 and show as "1:05", and an
    // overrun timer shows "0:00".
    const int seconds = std::max(0, static_cast<int>(progress.SecondsLeft));
    const std::string time = Format(seconds % 60 < 10 ? "{0}:0{1}" : "{0}:{1}", seconds / 60, seconds % 60);
    const bool isTimed = level.m == Enum_CF2_1_m::TimeMode;

    m_ModeIcon->SetSprite(Sprite::Load(ZQ_FightScreen::GetModeIconAddress(level.m)));
    m_ModeText->SetText(isTimed ? time : std::to_string(progress.GuestsShown));
    m_TargetIcon->SetSprite(Sprite::Load(ZQ_FightScreen::GetTargetIconAddress(level.t)));
    m_TargetText->SetText(Format("{0}/{1}", progress.Reached, progress.Target));
    // Without a lose condition the whole node is hidden, and no icon is looked up.
    m_ConditionObject->SetActive(level.lc_Real != Enum_CF2_1_lc::None);
    if (level.lc_Real != Enum_CF2_1_lc::None)
        m_ConditionIcon->SetSprite(Sprite::Load(ZQ_FightScreen::GetConditionIconAddress(level.lc_Real)));
}
