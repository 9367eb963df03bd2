#include "ui/tips/CommonIntroduceTips.h"

// Explains how the piggy bank fills, when the player first sees it.
class PiggyBankTips final : public CommonIntroduceTips
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_PiggyBank/map/Prefab/popup_pig_tips.prefab";
};
REGISTER_DIALOG(PiggyBankTips);
