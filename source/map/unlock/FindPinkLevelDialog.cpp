/*
 * Closes itself and moves the map to the latest pink level when the player taps the find button.
 */
#include "map/unlock/FindPinkLevelDialog.h"

#include "map/scene/GameMapScene.h"

REGISTER_DIALOG(FindPinkLevelDialog);

Task<> FindPinkLevelDialog::Show() { co_await ZQUIDialogManager::ShowDialog<FindPinkLevelDialog>(); }

void FindPinkLevelDialog::Bind(Binder& b)
{
    b.Button("Bg/btn_find", this, &FindPinkLevelDialog::OnFindBtnClicked);
    b.CloseButton("Bg/btn_close", this);
}

void FindPinkLevelDialog::OnFindBtnClicked()
{
    // Without a map on screen the button only closes the dialog.
    if (GameMapScene* map = GameMapScene::Find()) map->LocateToLatestPinkLevel();
    OnClose();
}
