/*
 * Queues the pack dialog, lets AlbumPackOpening play through the packs once, and then closes into
 * the set rewards or straight into the caller's completion. Show hands both callbacks over in
 * data. Each is taken out with std::exchange as it is used, so the first path to reach it runs it,
 * and the later ones find an empty Action.
 */
#include "events/collection/album/packs/AlbumOpenPackDialog.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/scene/Scene.h"
#include "events/collection/album/AlbumCollectionFloatItem.h"
#include "events/collection/album/complete/AlbumSetCompleteDialog.h"
#include "events/collection/album/packs/AlbumPackOpening.h"
#include "events/collection/album/pages/AlbumPrefabs.h"
#include "events/collection/album/pages/AlbumSamples.h"
#include "framework/events/ZQEventDispatcher.h"
#include "presentation/input/GlobalEventInterrupter.h"

REGISTER_DIALOG(AlbumOpenPackDialog);

AlbumOpenPackDialog::Data AlbumOpenPackDialog::Sample()
{
    return {.packs = {AlbumCollectionManager::Pack::CardPack5Star}};
}

Task<> AlbumOpenPackDialog::SetStage()
{
    co_await AlbumSamples::InTheMiddle();
    // AlbumPackOpening::Open skips packs that the player doesn't hold, so the one named in Sample
    // has to be in stock.
    TheAlbum().AddPack(AlbumCollectionManager::Pack::CardPack5Star, 1);
}

Task<> AlbumOpenPackDialog::Show(Packs packs, Action<> completeAction, Action<> shownAction)
{
    std::optional<InputBlock> block(std::in_place); // a tap would still reach the page below
    const auto dialog = co_await ZQUIDialogManager::ShowDialog<AlbumOpenPackDialog>(
        AlbumPrefabs::OfOpened("OpenPack"), {std::move(packs), completeAction, std::move(shownAction)},
        ZQUIDialogManager::WhenBusy::WaitForTurn);
    block.reset();
    // Without a dialog no OnRemoved will run the action, so it runs here; that is why it was
    // copied above and not moved.
    if (!dialog) completeAction();
}

void AlbumOpenPackDialog::Bind(Binder& b) { b.Node("", m_opening); }

void AlbumOpenPackDialog::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    std::exchange(data.shownAction, {})();
    if (!std::exchange(m_isStarted, true)) ProcessOpenPackAction();
}

// Who waits for this page, as a gift box below which it would appear, must not lie above the dialog that has covered it first.
void AlbumOpenPackDialog::OnHide()
{
    ZQ47UIDialog::OnHide();
    std::exchange(data.shownAction, {})();
}

Task<> AlbumOpenPackDialog::ProcessOpenPackAction()
{
    co_await m_opening->Open(data.packs);
    // Taken out before OnClose, so that OnRemoved finds nothing to run while the set rewards are
    // still to come. The closure keeps its own copy and uses nothing of the dialog.
    const Action<> complete = std::exchange(data.completeAction, {});
    OnClose([complete] {
        if (auto* icon = Scene::Current().Find<AlbumCollectionFloatItem>()) icon->UpdateReddot();
        ZQEventDispatcher::DoEventAction(AlbumCollectionManager::OnPacksOpened);
        if (const auto sets = TheAlbum().GetCompletedUnclaimedSetIds(); !sets.empty())
            AlbumSetCompleteDialog::Show(sets, complete);
        else
            complete();
    });
}

// Whoever waits goes on, also when all dialogs are closed at once.
void AlbumOpenPackDialog::OnRemoved()
{
    ZQ47UIDialog::OnRemoved();
    std::exchange(data.completeAction, {})();
}
