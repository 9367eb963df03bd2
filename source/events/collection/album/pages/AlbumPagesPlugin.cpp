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
} // namespace

PLUG_IN(AlbumPages)
{
    Screens::Add({.name = "AlbumCollectionMainPage",
                  .stage = Screens::Map,
                  .show = ShowMainPage,
                  .find = Screens::RootWith<AlbumCollectionMainPage>});
    Screens::Add({.name = "AlbumSetDetailView",
                  .stage = Screens::Map,
                  .show = ShowSetPage,
                  .find = Screens::RootWith<AlbumSetDetailView>});
    ScheduleHooks::isScreenTaken.Add("Album", AlbumCollectionMainPage::IsOpen);
}
