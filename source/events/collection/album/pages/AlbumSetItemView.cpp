/*
 * Fills the view of one card set. SetData stores the config and the click callback, then
 * UpdateView reads the name, the completion and the new-card state from the album manager. Texts
 * and bar are set at once, while the pictures follow in a coroutine as they load.
 */
#include "events/collection/album/pages/AlbumSetItemView.h"

#include "engine/base/Format.h"
#include "engine/ui/Image.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/AlbumSpriteCacheManager.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"
#include "ui/widgets/ZQTweenProgressBar.h"

void AlbumSetItemView::Bind(Binder& b)
{
    b.Node("icon", m_icon);
    b.Node("label", m_label);
    b.Node("frame", m_frame);
    b.Node("complete", m_complete);
    b.Node("label/name", m_name);
    b.Node("bar", m_bar);
    b.Node("bar/txt_progress", m_progressText);
    b.Node("reddot", m_reddot);
    b.Button("", this, &AlbumSetItemView::OnSetClicked, {.scale = false});
}

void AlbumSetItemView::SetData(const AlbumSetConfig& setConfig, Action<AlbumSetItemView*> onClick)
{
    // Only the address is kept, so the config row has to outlive its use by this view.
    m_setConfig = &setConfig;
    m_onClick = std::move(onClick);
    UpdateView();
}

void AlbumSetItemView::OnSetClicked()
{
    // This puts out the dot on the view only; the next UpdateView asks the manager again.
    m_reddot->SetActive(false);
    m_onClick(this);
}

void AlbumSetItemView::UpdateView()
{
    // UpdateView is public and may be called before SetData, when there is no set to show.
    if (!m_setConfig) return;
    const int set = m_setConfig->id;
    const bool isComplete = TheAlbum().IsSetComplete(set);
    m_name->OnSetLanCfgId(TheAlbum().GetSetName(set));
    m_complete->SetActive(isComplete);
    m_reddot->SetActive(TheAlbum().HasNewCardInSet(set));
    m_bar->GetNode().SetActive(!isComplete);
    if (!isComplete) UpdateProgress();
    LoadPictures();
}

Task<> AlbumSetItemView::LoadPictures()
{
    auto& pictures = AlbumSpriteCacheManager::Instance();
    const std::string set = std::to_string(m_setConfig->id);
    const std::string frame = Format("sc_frame_{0}", TheAlbum().GetCurrentAlbumId());
    // The pictures are awaited one after another, and a null sprite leaves its image as it was.
    if (const Sprite* sprite = co_await pictures.GetSpriteAsync(set + "_icon")) m_icon->SetSprite(sprite);
    if (const Sprite* sprite = co_await pictures.GetSpriteAsync(set + "_label")) m_label->SetSprite(sprite);
    if (const Sprite* sprite = co_await pictures.GetSpriteAsync(frame)) m_frame->SetSprite(sprite);
}

void AlbumSetItemView::UpdateProgress()
{
    constexpr float FillSeconds = 0.5f;
    const int set = m_setConfig->id;
    const auto progress = TheAlbum().GetSetProgress(set);
    m_progressText->SetText(Format("{0}/{1}", progress.owned, progress.total));
    m_bar->SetPercent(TheAlbum().GetLastSetProgress(set));
    // The bar goes from the stored progress, say 3 of 9 cards, to the current one, say 5 of 9. The
    // callback captures the set and the percent by value, so it stores the right pair even if the
    // view has been given another set meanwhile.
    m_bar->SetPercentWithDuration(
        progress.Percent(), FillSeconds,
        [set, percent = progress.Percent()] { TheAlbum().SetLastSetProgress(set, percent); }, Ease::InOutQuart);
}
