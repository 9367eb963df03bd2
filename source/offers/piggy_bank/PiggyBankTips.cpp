#include "ui/tips/CommonIntroduceTips.h"

// How the piggy bank fills, for who sees it for the first time.
class PiggyBankTips final : public CommonIntroduceTips
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_PiggyBank/map/Prefab/popup_pig_tips.prefab";
};
REGISTER_DIALOG(PiggyBankTips);
