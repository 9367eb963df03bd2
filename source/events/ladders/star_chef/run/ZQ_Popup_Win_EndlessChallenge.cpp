/*
 * Counts a won level of the show and displays its number, which OnSaveWin returns as the popup's
 * data.
 */
#include "events/ladders/star_chef/run/ZQ_Popup_Win_EndlessChallenge.h"

#include "events/ladders/star_chef/EndlessChallengeDataManager.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(ZQ_Popup_Win_EndlessChallenge);

ZQ_Popup_Win_EndlessChallenge::Data ZQ_Popup_Win_EndlessChallenge::OnSaveWin()
{
    const ZQ_FightManager& level = TheLevel();
    TheShow().IncreaseCurrentPassLevelCount(1); // last: a game that dies before it offers the level again
    // Taken from the level just played, not from the show's progress, which has already moved on
    // by this win.
    return {level.CurrentLevel().level};
}

void ZQ_Popup_Win_EndlessChallenge::Bind(Binder& b)
{
    ZQ_Popup_WinBase::Bind(b);
    b.Node("Bg/level_text", m_level_text);
}

void ZQ_Popup_Win_EndlessChallenge::OnStart()
{
    ZQ_Popup_WinBase::OnStart();
    m_level_text->OnSetText(data.level);
}
