/*
 * Opens the celebration in the current season's own prefab, plays the winning sound and lets the
 * caller wait until the player closes it.
 */
#include "events/season/popups/SeasonActivityCompletePopup.h"

#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/Seasons.h"
#include "framework/core/ZQDebug.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_DIALOG(SeasonActivityCompletePopup);

Task<> SeasonActivityCompletePopup::Show()
{
    using Dialogs = ZQUIDialogManager;
    // A second call while the popup is open returns at once and doesn't wait for the first one to
    // close.
    if (Dialogs::GetDialog<SeasonActivityCompletePopup>()) co_return;
    const std::string address = Seasons::PrefabOf(TheSeason().CurrentSeasonActivityName(), "Complete") + ".prefab";
    const auto popup =
        co_await Dialogs::ShowDialog<SeasonActivityCompletePopup>(address, Dialogs::WhenBusy::WaitForTurn);
    if (!popup) ZQDebug::LogError("资源加载失败=====>" + address);
    // The popup may be null here after a failed load; the wait then ends at once and the caller
    // goes on.
    co_await Dialogs::UntilClosed(popup);
}

void SeasonActivityCompletePopup::Bind(Binder& b) { b.CloseButton("btn_get", this); }

void SeasonActivityCompletePopup::OnStart()
{
    // Cleared before the base class starts, so that LevelWon2 is heard in place of the default
    // sound.
    m_CanPlayDefaultSound = false;
    ZQ47UIDialog::OnStart();
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::LevelWon2);
}
