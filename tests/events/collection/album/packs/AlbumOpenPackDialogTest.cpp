/*
 * Closes the pack dialog through the call that closes all dialogs and checks that completeAction
 * still runs, and just once, so that whoever waits for the packs isn't left hanging. Until then,
 * only shownAction may have run.
 */
#include "events/collection/album/packs/AlbumOpenPackDialog.h"
#include "popups/currency/CurrencyTest.h"

namespace
{
using AlbumOpenPackDialogTest = CurrencyTest;

TEST_F(AlbumOpenPackDialogTest, WhoWaitsForThePacksGoesOnWhenAllDialogsClose)
{
    int opened = 0, isShown = 0;
    const Task<> setStage = AlbumOpenPackDialog::SetStage();
    AlbumOpenPackDialog::Data data = AlbumOpenPackDialog::Sample();
    data.completeAction = [&] { opened++; };
    data.shownAction = [&] { isShown++; };
    ZQUIDialogManager::ShowDialog<AlbumOpenPackDialog>(std::move(data));
    Run(1);
    EXPECT_EQ(std::pair(isShown, opened), std::pair(1, 0));
    ZQUIDialogManager::OnCloseAllDialog();
    Run(1);
    EXPECT_EQ(opened, 1);
}
} // namespace
