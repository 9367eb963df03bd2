/*
 * Shows the level, its star and its goals over a paused run. Each way out closes the popup and
 * then tells ZQ_FightManager to go on or to quit, so the run stays paused until one of them is
 * taken.
 */
#include "level/popups/ZQ_Popup_Pause.h"

#include "level/engine/run/ZQ_FightManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"

REGISTER_DIALOG(ZQ_Popup_Pause);

Task<std::shared_ptr<ZQ_Popup_Pause>> ZQ_Popup_Pause::Show()
{
    return ZQUIDialogManager::ShowDialog<ZQ_Popup_Pause>(ZQUIDialogManager::WhenBusy::WaitForTurn);
}

void ZQ_Popup_Pause::Bind(Binder& b)
{
    b.Node("Bg/title/Text", m_level_text);
    b.Node("Bg/LimitsGroup", m_levelProp);
    b.Button("Bg/btn_play", this, &ZQ_Popup_Pause::OnBtn_Continue);
    b.Button("Bg/btn_close", this, &ZQ_Popup_Pause::OnBtn_Continue);
    b.Button("Bg/btn_quit", this, &ZQ_Popup_Pause::OnBtn_Quit);
}

void ZQ_Popup_Pause::OnShow()
{
    ZQ47UIDialog::OnShow();
    const ZQ_FightManager& level = ZQ_FightManager::Instance();
    // Without a run there is nothing to fill in, but the buttons are bound already.
    if (!level.FightData()) return;
    m_level_text->OnSetText(level.CurrentLevel().level, level.CurrentLevel().star);
    m_levelProp->Init();
    m_levelProp->OnUpdateUI(level.FightData()->LevelCfg());
}

// Does the same as the play and close buttons; returning true reports the key as handled.
bool ZQ_Popup_Pause::OnEscapePressed()
{
    OnBtn_Continue();
    return true;
}

void ZQ_Popup_Pause::OnBtn_Continue()
{
    OnClose([] { ZQ_FightManager::Instance().OnTriggerContinue(); });
}

void ZQ_Popup_Pause::OnBtn_Quit()
{
    OnClose([] {
        // The result is sent before OnQuitFight ends the level.
        QTRPro_SGameEvent::SendEvent_LevelResult(QTRPro_SGameEvent::LevelResult::Quit);
        ZQ_FightManager::Instance().OnQuitFight(ZQ_FightResultState::Pause);
    });
}
