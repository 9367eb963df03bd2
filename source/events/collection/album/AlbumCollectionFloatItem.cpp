/*
 * Runs an album's icon on the map: its caption, its red dot, and what a tap opens. The caption and
 * the tap both depend on whether this album is available and whether one is opened. The state
 * itself lives in TheAlbum and the config, so the views are worked out anew on each update.
 */
#include "events/collection/album/AlbumCollectionFloatItem.h"

#include "engine/ui/Text.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/AlbumSettlement.h"
#include "events/collection/album/AlbumSpriteCacheManager.h"
#include "events/collection/album/pages/AlbumCollectionMainPage.h"
#include "map/scene/MapGuide.h"
#include "popups/schedule/PopupConstructor.h"
#include "popups/schedule/PopupDataConfig.h"
#include "ui/binding/Binder.h"
#include "ui/tips/FloatTips.h"

REGISTER_COMPONENT(AlbumCollectionFloatItem);

using Guide = Enum_CD2_1_Guide_gt;

void AlbumCollectionFloatItem::Bind(Binder& b)
{
    RemotePackFloatItem::Bind(b);
    b.Node("time_bg/finishText", m_finishText);
    b.Node("time_bg/startText", m_startText);
    b.Node("time_bg/trailerText", m_trailerText);
}

void AlbumCollectionFloatItem::UpdateItem(PopupDataConfig& config)
{
    RemotePackFloatItem::UpdateItem(config);
    UpdateView();
    UpdateReddot();
}

void AlbumCollectionFloatItem::OnCheckResourceSucceed()
{
    RemotePackFloatItem::OnCheckResourceSucceed();
    AlbumSpriteCacheManager::Instance().UpdateStatus();
}

void AlbumCollectionFloatItem::UpdateView() const
{
    const std::string album = TheAlbum().CurrentActivityName();
    // An icon whose album isn't the current one counts as over too. With no current album the name
    // is empty, and availability alone decides.
    const bool isOver = !m_config->IsAvailable() || (!album.empty() && album != m_config->resourceName);
    Node *trailer = m_trailerText, *finished = m_finishText, *start = m_startText,
         *countDown = &m_itemCountDownText->GetNode();
    // The first match wins: trailer mode hides even an ended album, and the countdown needs one
    // that is opened and not over.
    const Node* shown = TheAlbum().IsLevelTrailerMode() ? trailer
                        : isOver                        ? finished
                        : TheAlbum().IsAlbumOpened()    ? countDown
                                                        : start;
    m_timeRoot->SetActive(true);
    // Compared by address, so showing one caption hides the other three.
    for (Node* text : {trailer, finished, start, countDown}) text->SetActive(text == shown);
}

void AlbumCollectionFloatItem::UpdateReddot() const { ShowRedDot(TheAlbum().NeedShowFloatReddot()); }

void AlbumCollectionFloatItem::OnItemClicked()
{
    if (!m_config) return;
    if (!m_config->IsAvailable()) return SayItIsOver();
    if (!TheAlbum().IsAlbumOpened())
    {
        PopupConstructor::ShowPackPopup(*m_config, /*isAutoPopupAction=*/false);
        return;
    }
    // Cleared before the update, which reads it back from TheAlbum.
    TheAlbum().SetNeedShowFloatReddot(false);
    UpdateReddot();
    AlbumCollectionMainPage::Show();
}

void AlbumCollectionFloatItem::SayItIsOver()
{
    constexpr int NoConnection = 9120015;
    // The album's own check is handed over as a callback, to follow that of the gift bags.
    if (ZQTimeSystem::IsNetworkTimeValid())
        AlbumSettlement::CheckAlbumCollectionGiftBagStatus([] { AlbumSettlement::CheckAlbumCollectionStatus({}); });
    else
        FloatTips::ShowTips(NoConnection); // by the phone's clock alone, nothing ends
}

// ---- its lesson

bool AlbumCollectionFloatItem::NeedGuide()
{
    // The lesson stays pending through trailer mode, and can start once that is over.
    return !TheAlbum().IsLevelTrailerMode() && MapGuide::IsPending(Guide::AlbumIcon);
}
