/*
 * Registers the album's two pages as named screens, each once for the middle of the spring album
 * and once for the summer album's second phase. Showing one fills the album with sample data and
 * then opens the page; hiding it wipes that data. It also lets the popup schedule know that the
 * screen is taken while either page is open.
 */
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/pages/AlbumCollectionMainPage.h"
#include "events/collection/album/pages/AlbumSamples.h"
#include "events/collection/album/pages/AlbumSetDetailView.h"
#include "popups/schedule/ScheduleHooks.h"
#include "ui/registry/Screens.h"

namespace
{
using Stage = Task<> (*)();

// The stage is a template argument because AddPage takes a plain function pointer, which can't
// carry a captured value.
template <Stage SetStage>
Task<> ShowMainPage()
{
    co_await SetStage();
    co_await AlbumCollectionMainPage::Show();
}

template <Stage SetStage>
Task<> ShowSetPage()
{
    // The stage must be finished first: the page's prefab address is built from the name of the
    // opened album.
    co_await SetStage();
    co_await AlbumSetDetailView::Show(*TheAlbum().SetConfigs().back());
}

template <class Page>
void AddPage(std::string_view name, Task<> (*show)())
{
    // The page is closed as a player would. But the next screen's map would ask about this album.
    const auto forget = [] { TheAlbum().ResetAllData(); };
    Screens::Add({.name = name, .stage = Screens::Map, .show = show, .find = Screens::RootWith<Page>, .hide = forget});
}
} // namespace

PLUG_IN(AlbumPages)
{
    using namespace AlbumSamples;
    AddPage<AlbumCollectionMainPage>("AlbumCollectionMainPage", ShowMainPage<InTheMiddle>);
    AddPage<AlbumCollectionMainPage>("AlbumCollectionMainPage.Summer", ShowMainPage<InTheSecondSummer>);
    AddPage<AlbumSetDetailView>("AlbumSetDetailView", ShowSetPage<InTheMiddle>);
    AddPage<AlbumSetDetailView>("AlbumSetDetailView.Summer", ShowSetPage<InTheSecondSummer>);
    ScheduleHooks::isScreenTaken.Add("Album", [] {
        return EventPage::IsOpen<AlbumCollectionMainPage>() || EventPage::IsOpen<AlbumSetDetailView>();
    });
}
