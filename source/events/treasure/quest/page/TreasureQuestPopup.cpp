/*
 * Shows the quest's invitation with its countdown and, on opening, marks the quest as opened and
 * passes the manager the start of the current day before it sends out the map event. The start
 * button leads on to the level popup.
 */
#include "events/treasure/quest/page/TreasureQuestPopup.h"

#include "engine/ui/Text.h"
#include "events/treasure/quest/TreasureQuestManager.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "popups/schedule/PopupDataConfig.h"

REGISTER_DIALOG(TreasureQuestPopup);

Task<> TreasureQuestPopup::Show() { co_await Open<TreasureQuestPopup>(TreasureQuestManager::RowName); }
PopupDataConfig* TreasureQuestPopup::SampleRow() { return RowNamed(TreasureQuestManager::RowName); }

void TreasureQuestPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/timeLimited/time_text", _countDownText);
    b.Button("Bg/btn_start", this, &TreasureQuestPopup::OpenActivityLevelPopup);
}

void TreasureQuestPopup::OnDataAssigned() { CountDownOn(*_countDownText); }

void TreasureQuestPopup::OnShow()
{
    PopupBase::OnShow();
    TreasureQuestManager::SetTreasureQuestOpened(true);
    TreasureQuestManager::UpdateOpenTime(ZQTimeSystem::GetCurrentDayStartDateTime());
    // Listeners run before this call returns, so both manager updates must come first.
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}

void TreasureQuestPopup::OnShowed()
{
    PopupBase::OnShowed();
    // Without a config row there is no daily count to clear.
    if (Config()) Config()->ClearDailyDisplayCount();
}
