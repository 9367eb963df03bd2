/*
 * Shows the pause popup over a running level, with boosters to add. OnShow refreshes the boosters
 * and the picture of the bin. Both the play button and the X continue the level with what is
 * picked, while quitting is handed to the leave checks.
 */
#include "level/popups/pause/ZQ_Popup_Pause.h"

#include "level/popups/leave/LeaveChecks.h"
#include "level/popups/pause/LevelTitle.h"
#include "player/stores/UserSettings.h"

REGISTER_DIALOG(ZQ_Popup_Pause);

Task<bool> ZQ_Popup_Pause::OnShowPause()
{
    // Without run data there is no level to pause, and no dialog is requested.
    if (!TheLevel().FightData()) co_return false;
    co_return co_await ZQUIDialogManager::ShowDialog<ZQ_Popup_Pause>(ZQUIDialogManager::WhenBusy::WaitForTurn) !=
        nullptr;
}

void ZQ_Popup_Pause::Bind(Binder& b)
{
    m_loadout.Bind(b);
    b.Node("Bg/level_text", m_level_text);
    b.Node("Bg/Prop_throw/props_text/icon", m_bin);
    b.Node("Bg/btn_play", m_btn_play);
    b.Node("Bg/btn_close", m_btn_close);
    b.Button("Bg/btn_play", this, &ZQ_Popup_Pause::OnBtn_Continue);
    b.Button("Bg/btn_close", this, &ZQ_Popup_Pause::OnBtn_Continue);
    b.Button("Bg/btn_quit", LeaveChecks::OnCheckActConfirmPause);
    b.Button("Bg/Prop_throw/props_text/btn_throw", [] { openDiscardSetting(); });
}

void ZQ_Popup_Pause::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsCloseAni = ZQUIDialogOptionsCloseAni::Default;
}

void ZQ_Popup_Pause::OnStart()
{
    LevelTitle::Show(*m_level_text, {.ofMap = 9200086, .ofEvent = 9200087});
    m_loadout.Init(BoosterChoice::InFight);
    // Differs from the loadout of the popup after a loss, which leaves this setting alone.
    m_loadout.Boosters().SetCanBuyAutoSelect(true);
}

void ZQ_Popup_Pause::OnShow()
{
    ZQ47UIDialog::OnShow();
    m_loadout.OnUpdateUI(LevelSetup::OfRun());
    constexpr const char* DoubleTapBin = "Assets/Duviriz/RidurovOzaze/UI/Lose/bin_2.png";
    constexpr const char* TripleTapBin = "Assets/Duviriz/RidurovOzaze/UI/Lose/bin_3.png";
    // Chosen at each showing, because the button beside it opens the setting that decides the
    // picture.
    SetSprite(m_bin, TheSettings().DiscardsByTripleTap() ? TripleTapBin : DoubleTapBin);

    // Playing on uses up what is picked. A second tap on the X of a page above, which lies at the same place, mustn't.
    const bool usesBoosters = !m_loadout.Boosters().GetUsingItemList().empty();
    // Both buttons continue the level, so both need the same protection. With nothing picked,
    // neither is marked as costly.
    for (ZQUIButton* button : {m_btn_play.Get(), m_btn_close.Get()}) button->SetCosts(usesBoosters);
}

bool ZQ_Popup_Pause::OnEscapePressed()
{
    // Goes through the button and not straight to OnBtn_Continue, so that what SetCosts has set on
    // the button applies to the escape key too.
    m_btn_close->SimTouched(); // which may be too soon
    return true;
}

void ZQ_Popup_Pause::OnBtn_Continue()
{
    OptionsClose = ZQUIDialogOptionsClose::CloseAll;
    // Copied before the popup starts to close, so that the list handed to the level doesn't depend
    // on the loadout any more.
    const auto picked = m_loadout.Boosters().GetUsingItemList();
    OnClose();
    TheLevel().OnTriggerContinue(picked); // while the popup still fades
}
