#include "ui/tips/CommonIntroduceTips.h"

// How the piggy bank fills, for who sees it for the first time.
class PiggyBankTips final : public CommonIntroduceTips
{
};

static const RegisteredDialog<PiggyBankTips>
    registered("PiggyBankTips", "Assets/Duviriz/Act_PiggyBank/map/Prefab/popup_pig_tips.prefab");
