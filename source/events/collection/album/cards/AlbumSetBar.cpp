/*
 * Shows the head of a card set and plays its way in and out. SetData keeps a pointer to the set
 * and starts UpdateView, which fills in the texts and the progress at once and the picture when
 * the sprite cache delivers it.
 */
#include "events/collection/album/cards/AlbumSetBar.h"

#include "engine/base/Format.h"
#include "engine/ui/Image.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/AlbumSpriteCacheManager.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"
#include "ui/widgets/ZQTweenProgressBar.h"

REGISTER_COMPONENT(AlbumSetBar);

namespace
{
constexpr const char *ComesIn = "SetsBar_cut_in", *GoesOut = "SetsBar_cut_out";
}

void AlbumSetBar::Bind(Binder& b)
{
    b.Node("", m_animator);
    b.Node("icon", m_setIcon);
    b.Node("mask/bg/name", m_setNameText);
    b.Node("mask/bg/giftbox", m_giftboxNode);
    b.Node("mask/bg/bar", m_progress);
    b.Node("mask/bg/bar/txt_progress", m_progressText);
    b.Node("mask/bg/completeNode", m_completeNode);
    b.Animation("", ComesIn);
    b.Animation("", GoesOut);
}

void AlbumSetBar::SetData(const AlbumSetConfig& set, bool ignoreProgress)
{
    m_setConfig = &set;
    UpdateView(ignoreProgress);
}

Task<> AlbumSetBar::UpdateView(bool ignoreProgress)
{
    const AlbumSetConfig& set = *m_setConfig;
    AlbumCollectionManager& album = TheAlbum();
    const bool isComplete = album.IsSetComplete(set.id);
    const auto progress = album.GetSetProgress(set.id);

    m_setNameText->OnSetLanCfgId(album.GetSetName(set.id));
    // With 4 of 9 cards the text reads "4/9".
    m_progressText->SetText(Format("{0}/{1}", progress.owned, progress.total));
    m_progress->SetPercent(progress.Percent());
    // Showing the bar also overwrites the last progress that the manager keeps. Code that needs
    // the earlier value has to read it before SetData.
    album.SetLastSetProgress(set.id, progress.Percent());
    m_completeNode->SetActive(isComplete);
    // Only the bar and the reward box are left alone when progress is ignored. The text, the
    // percentage and the mark of completion are set above in either case.
    if (!ignoreProgress)
    {
        m_progress->GetNode().SetActive(!isComplete);
        m_giftboxNode->SetActive(!isComplete);
    }

    const Sprite* picture =
        co_await AlbumSpriteCacheManager::Instance().GetSpriteAsync(std::to_string(set.id) + "_icon");
    // Without a picture the icon stays as it was. The set is compared because the bar may have
    // been given another one during the wait.
    if (picture && m_setConfig == &set) m_setIcon->SetSprite(picture);
}

// Nobody is told when this animation ends, unlike PlayOutAnimation, which can be awaited and calls
// its action afterwards.
void AlbumSetBar::PlayInAnimation() { m_animator->Play(ComesIn, 0.0f); }

Task<> AlbumSetBar::PlayOutAnimation(Action<> onComplete)
{
    co_await ZQAnimatorExt::PlayAsync(*m_animator, GoesOut);
    onComplete();
}
