/*
 * Runs the store as a chain of dialogs: each purchase closes this one, shows the rewards, and
 * opens a new one while there is more to collect. The dismiss callback is passed along that chain,
 * so it runs once, at the end.
 */
#include "events/collection/album/pages/AlbumChestDialog.h"

#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/pages/AlbumChestItemView.h"
#include "events/collection/album/pages/AlbumCollectionTips.h"
#include "events/collection/album/pages/AlbumSamples.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "popups/rewards/CommonRewardDialog.h"

REGISTER_DIALOG(AlbumChestDialog);

Task<> AlbumChestDialog::SetStage() { return AlbumSamples::InTheMiddle(); }

Task<> AlbumChestDialog::Show(Action<> complete)
{
    const auto dialog = co_await ZQUIDialogManager::ShowDialog<AlbumChestDialog>(
        {.dismissCallback = complete}, ZQUIDialogManager::WhenBusy::WaitForTurn);
    // No dialog means no OnClosed, so the caller is released here.
    if (!dialog) complete();
}

void AlbumChestDialog::Bind(Binder& b)
{
    b.Node("", m_animator);
    b.Animation("", "packstore_in");
    b.Node("Bg/content", m_packContainer);
    b.Node("propItem", m_propTemplate);
    b.CloseButton("Bg/btn_close", this);
    b.Button("Bg/btn_descri", [] { AlbumCollectionTips::ShowTips(AlbumCollectionTips::PacksPage); });
}

void AlbumChestDialog::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    // Custom leaves the way in to OnAnimationIn, which calls OnShowed itself when the clip has
    // ended.
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
    OptionsCloseAni = ZQUIDialogOptionsCloseAni::Default;
}

// The template decides which chests are on offer: its cells are named by their ids.
void AlbumChestDialog::OnStart()
{
    for (const AlbumChestConfig& chest : TheAlbum().ChestConfigs())
        if (Node* cell = m_packContainer->Child(std::to_string(chest.id)))
            cell->GetOrAdd<AlbumChestItemView>().SetData(chest, *m_propTemplate,
                                                         {this, &AlbumChestDialog::OnPackBuyAction});
}

void AlbumChestDialog::OnAnimationIn()
{
    ZQAnimatorExt::Play(*m_animator, "packstore_in", {this, &AlbumChestDialog::OnShowed});
}

Task<> AlbumChestDialog::OnPackBuyAction(AlbumChestItemView* cell)
{
    const auto receipt = TheAlbum().BuyChest(*cell->GetChestConfig());
    if (!receipt) co_return;
    // Taken out before the dialog closes, or OnClosed would tell the caller that the player has
    // left. From here on only local values are used, as the dialog is closing.
    const Action<> dismiss = std::exchange(data.dismissCallback, {});
    ZQUIDialogManager::OnCloseDialog(shared_from_this());
    co_await CommonRewardDialog::ShowRewardAnimation(*receipt);
    if (TheAlbum().HasMoreToCollect())
        Show(dismiss);
    else
        dismiss();
}

void AlbumChestDialog::OnClosed()
{
    ZQ47UIDialog::OnClosed();
    // Empty after a purchase; it holds the callback only when the store is closed without one.
    std::exchange(data.dismissCallback, {})();
}
