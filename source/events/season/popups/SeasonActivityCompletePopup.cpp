#include "events/season/popups/SeasonActivityCompletePopup.h"

#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/Seasons.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_DIALOG(SeasonActivityCompletePopup);

Task<> SeasonActivityCompletePopup::Show()
{
    using Dialogs = ZQUIDialogManager;
    if (Dialogs::GetDialog<SeasonActivityCompletePopup>()) co_return;
    const auto popup = co_await Dialogs::ShowDialog<SeasonActivityCompletePopup>(
        Seasons::PrefabOf(TheSeason().CurrentSeasonActivityName(), "Complete") + ".prefab",
        Dialogs::WhenBusy::WaitForTurn);
    while (popup && popup->GetNode()) co_await NextFrame();
}

void SeasonActivityCompletePopup::Bind(Binder& b) { b.CloseButton("btn_get", this); }

void SeasonActivityCompletePopup::OnStart()
{
    ZQ47UIDialog::OnStart();
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::LevelWon2);
}
