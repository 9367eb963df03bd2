/*
 * Registers the yacht's map dialogs and opens the invitation.
 */
#include "events/ladders/yacht/YachtPopups.h"

#include "events/ladders/yacht/YachtDataManager.h"

REGISTER_DIALOG(YachtActivityPopup);
REGISTER_DIALOG(YachtActivityCompletePopup);
REGISTER_DIALOG(YachtActivityTips);

YachtActivityPopup::YachtActivityPopup() : VoyagePopup(TheYacht()) {}
PopupDataConfig* YachtActivityPopup::SampleRow() { return TheYacht().Row(); }
Task<> YachtActivityPopup::Show(Action<> completeCallback)
{
    // The table row is looked up by name, and the coroutine ends when Open does. The callback is
    // passed on to it.
    co_await Open<YachtActivityPopup>(YachtDataManager::RowName, completeCallback);
}
