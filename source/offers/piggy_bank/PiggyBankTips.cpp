/*
 * A stored flag, true until the first showing, lets the automatic call through once; other calls
 * ignore it but clear it too.
 */
#include "offers/piggy_bank/PiggyBankTips.h"

#include "player/stores/UserStore.h"

REGISTER_DIALOG(PiggyBankTips);

bool PiggyBankTips::NeedShowTips() { return UserStore().ReadBool(KEY_SHOW_Tips, true); }

void PiggyBankTips::ShowTips(bool isAutoAction)
{
    if (isAutoAction && !NeedShowTips()) return;
    UserStore().WriteBool(KEY_SHOW_Tips, false);
    ZQUIDialogManager::ShowDialog<PiggyBankTips>(Data{});
}
