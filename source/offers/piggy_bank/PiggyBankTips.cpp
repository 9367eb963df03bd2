#include "offers/piggy_bank/PiggyBankTips.h"

#include "player/stores/GUserData.h"

REGISTER_DIALOG(PiggyBankTips);

bool PiggyBankTips::NeedShowTips() { return GUserData::Instance().GetDataBase().ReadBool(KEY_SHOW_Tips, true); }

void PiggyBankTips::ShowTips(bool isAutoAction)
{
    if (isAutoAction && !NeedShowTips()) return;
    GUserData::Instance().GetDataBase().WriteBool(KEY_SHOW_Tips, false);
    ZQUIDialogManager::ShowDialog<PiggyBankTips>(Data{});
}
