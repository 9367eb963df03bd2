/*
 * Shows why a level was lost and lets the player retry or leave. The level is read from
 * ZQ_FightManager when the popup is shown, and both buttons hand control back to it in a callback
 * given to OnClose.
 */
#include "level/popups/ZQ_Popup_Lose.h"

#include "level/popups/ZQ_FightHelper.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

namespace
{
// The text that explains the loss.
int ReasonId(const ZQ_FightManager& level)
{
    // The lose condition goes before the goal: with Burnt set, the text is about that even if the
    // goal is to serve dishes. Only other conditions fall through to the goal.
    switch (level.LoseConditionType())
    {
    case Enum_CF2_1_lc::Trash: return 9301105;
    case Enum_CF2_1_lc::Angry: return 9301106;
    case Enum_CF2_1_lc::Burnt: return 9301107;
    default: break;
    }
    switch (level.FightData()->LevelCfg().t)
    {
    case Enum_CF2_1_t::EarnLikes: return 9301102;
    case Enum_CF2_1_t::ServeDishes: return 9301103;
    default: return 9301104;
    }
}
} // namespace

REGISTER_DIALOG(ZQ_Popup_Lose);

Task<std::shared_ptr<ZQ_Popup_Lose>> ZQ_Popup_Lose::Show()
{
    ZQKitchenSoundsManager::StopMusic();
    return ZQUIDialogManager::ShowDialog<ZQ_Popup_Lose>(ZQUIDialogManager::WhenBusy::WaitForTurn);
}

void ZQ_Popup_Lose::Bind(Binder& b)
{
    b.Node("Bg/reason", m_reason);
    b.Node("Bg/LimitsGroup", m_levelProp);
    b.Button("Bg/btn_close", this, &ZQ_Popup_Lose::OnBtn_Close);
    b.Button("Bg/btn_retry", this, &ZQ_Popup_Lose::OnBtn_Retry);
}

void ZQ_Popup_Lose::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    m_CanPlayDefaultSound = false;
}

void ZQ_Popup_Lose::OnShow()
{
    // The sound belongs to the first showing, so showing the popup again doesn't repeat it.
    if (m_IsFirstShow) ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::LevelFailed);
    ZQ47UIDialog::OnShow();
    const ZQ_FightManager& level = ZQ_FightManager::Instance();
    if (!level.FightData()) return;
    m_reason->OnSetLanCfgId(ReasonId(level));
    m_levelProp->Init();
    m_levelProp->OnUpdateUI(level.FightData()->LevelCfg());
}

bool ZQ_Popup_Lose::OnEscapePressed()
{
    OnBtn_Close();
    return true;
}

void ZQ_Popup_Lose::OnBtn_Close()
{
    OnClose([] { ZQ_FightManager::Instance().OnQuitFight(ZQ_FightResultState::Fail); });
}

void ZQ_Popup_Lose::OnBtn_Retry()
{
    // Without enough energy the popup stays open, so the player can still leave.
    if (!ZQ_FightHelper::CheckEnergy(ZQ_FightManager::Instance().CurrentLevel())) return;
    // Touches are turned off before the popup closes, not in the callback.
    ZQ_FightManager::Instance().TouchEnable = false;
    OnClose([] { ZQ_FightManager::Instance().OnRetry(); });
}
