#include "level/popups/continue/ZQ_Popup_End.h"

#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_DIALOG(ZQ_Popup_End_Guest);
REGISTER_DIALOG(ZQ_Popup_End_Time);

void ZQ_Popup_End::OnShow()
{
    ContinueOffer::OnShow();
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::LoseOfferBooster);
}
