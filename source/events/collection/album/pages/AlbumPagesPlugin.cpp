#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/pages/AlbumCollectionMainPage.h"
#include "events/collection/album/pages/AlbumSamples.h"
#include "events/collection/album/pages/AlbumSetDetailView.h"
#include "popups/schedule/ScheduleHooks.h"
#include "ui/registry/Screens.h"

namespace
{
Task<> ShowMainPage()
{
    co_await AlbumSamples::InTheMiddle();
    co_await AlbumCollectionMainPage::Show();
}

Task<> ShowSetPage()
{
    co_await AlbumSamples::InTheMiddle();
    co_await AlbumSetDetailView::Show(*TheAlbum().SetConfigs().back());
}
// The pages are closed as a player would. But the next screen's map would say that this album is over.
void ForgetSample() { TheAlbum().ResetAllData(); }
} // namespace

PLUG_IN(AlbumPages)
{
    Screens::Add({.name = "AlbumCollectionMainPage",
                  .stage = Screens::Map,
                  .show = ShowMainPage,
                  .find = Screens::RootWith<AlbumCollectionMainPage>,
                  .hide = ForgetSample});
    Screens::Add({.name = "AlbumSetDetailView",
                  .stage = Screens::Map,
                  .show = ShowSetPage,
                  .find = Screens::RootWith<AlbumSetDetailView>,
                  .hide = ForgetSample});
    ScheduleHooks::isScreenTaken.Add("Album",
                                     [] { return AlbumCollectionMainPage::IsOpen() || AlbumSetDetailView::IsOpen(); });
}
