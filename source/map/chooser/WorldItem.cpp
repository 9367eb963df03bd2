/*
 * Shows one world on a card and keeps the card in step with the world's lock, its progress and the
 * download of its pack. The page calls SetData, which binds the nodes, stores the world and ends
 * in UpdateView; that draws the state and starts the download if the pack is missing. From then on
 * ZQPADManager reports to the card by the pack's name. Taps are answered here when there is no
 * world or no pack, and otherwise go to the page's callback.
 */
#include "map/chooser/WorldItem.h"

#include "engine/ui/Image.h"
#include "framework/core/ZQDebug.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "map/packs/PackMessages.h"
#include "map/progress/MapWorldConfig.h"
#include "map/unlock/KeyCount.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"
#include "ui/tips/FloatTips.h"

REGISTER_COMPONENT(WorldItem);

namespace
{
constexpr const char *CardComesIn = "world_in", *LockOpens = "lock_open";
}

void WorldItem::Bind(Binder& b)
{
    b.Node("", m_animator);
    b.Node("world_icon", m_worldIcon);
    b.Node("world_icon/world_title/txt_name", m_title);
    b.Node("world_icon/key_bg/txt", m_keyCountText);
    b.Node("world_icon/key_bg/key", m_keyIcon);
    b.Node("world_icon/key_bg/star", m_starIcon);
    // The lock is bound twice, as a node to show or hide and as the animator that opens it.
    b.Node("world_icon/lock", m_lockNode);
    b.Node("world_icon/lock", m_lockAnimator);
    b.Node("world_icon/download", m_downloadNode);
    b.Node("world_icon/download/Text", m_downloadProgressText);
    b.Animation("", CardComesIn);
    b.Animation("world_icon/lock", LockOpens);
    b.Button("world_icon", this, &WorldItem::OnItemClicked);
}

void WorldItem::SetData(const MapWorldConfig& world, Action<WorldItem&> clickCallback, const Sprite& worldSprite)
{
    BindNode(*this, GetNode()); // the page fills its cards before it is shown
    m_config = &world;
    m_clickCallback = std::move(clickCallback);
    m_worldIcon->SetSprite(&worldSprite);
    UpdateView();
}

Node& WorldItem::GetNameNode() const { return m_title->GetNode(); }

void WorldItem::UpdateView()
{
    constexpr float Dimmed = 179 / 255.0f;
    // The closing card has no world and keeps the look it was authored with.
    if (!m_config) return;
    const bool isUnlocked = m_config->IsWorldUnlocked();
    m_title->OnSetLanCfgId(m_config->name);
    // 179 / 255 is about 0.7, so a locked world's picture has 70 percent of its brightness and
    // stays opaque.
    m_worldIcon->SetColor(isUnlocked ? Color() : Color{Dimmed, Dimmed, Dimmed, 1});
    m_lockNode->SetActive(!isUnlocked);
    ShowProgress(isUnlocked);

    // A locked world's pack is fetched too, but without the download mark, because the lock
    // already covers that card.
    const bool needsPack = !m_config->IsPackReady();
    m_downloadNode->SetActive(needsPack && isUnlocked);
    if (needsPack) DownloadPack();
}

// Every card counts to the stars, or to the keys, of a world of three kitchens, whatever its own has.
void WorldItem::ShowProgress(bool isUnlocked)
{
    constexpr int StarsOfAWorld = 360, KeysOfAWorld = 120;
    m_starIcon->SetActive(isUnlocked);
    m_keyIcon->SetActive(!isUnlocked);
    // An unlocked world with 45 stars shows 45/360. A locked one shows its keys against 120
    // instead.
    m_keyCountText->SetText(isUnlocked ? Format("{0}/{1}", m_config->GetCurrentStarCount(), StarsOfAWorld)
                                       : KeyCount::Missing(m_config->GetCurrentKeyCount(), KeysOfAWorld));
}

void WorldItem::ShowInAnimation() { m_animator->Play(CardComesIn); }

Task<> WorldItem::ShowUnlockAnimation()
{
    m_lockAnimator->Play(LockOpens);
    // The task watches the state that was started just before, so the caller can wait for the lock
    // to open.
    return ZQAnimatorExt::WhilePlaying(m_lockAnimator, LockOpens);
}

void WorldItem::OnItemClicked()
{
    constexpr int MoreWorldsToCome = 9100071;
    // The order matters. A locked world goes to the page even while its pack is missing, so the
    // player hears about the lock and not about the download.
    if (!m_config)
        FloatTips::ShowTips(MoreWorldsToCome);
    else if (m_config->IsWorldUnlocked() && !m_config->IsPackReady())
        PackMessages::ShowWhyMissing(PackDownloadTimeOut, {this, &WorldItem::ShowTimeOut});
    else
        m_clickCallback(*this);
}

// ---- the download. A card that is destroyed still listens until it is freed, at the end of that frame

void WorldItem::DownloadPack()
{
    // Cleared for the new try, or a tap during it would still report the old timeout.
    PackDownloadTimeOut = false;
    // Listens before the download starts, so that a report made at once isn't missed.
    ZQPADManager::Instance().AddDelegate(m_config->remotePackName, *this);
    ZQPADManager::Instance().DownloadPack_Background(m_config->remotePackName);
}

void WorldItem::OnPackDownloading(const std::string& packName, int percentage)
{
    constexpr int Complete = 100;
    ZQDebug::Log(Format("OnPackDownloadingCallback---->{0}----->percentage:{1}", packName, percentage));
    if (IsDestroyed()) return;
    // The world is asked again with each report, as it may have been unlocked since the download
    // began. At 100 the mark goes.
    m_downloadNode->SetActive(percentage < Complete && m_config->IsWorldUnlocked());
    m_downloadProgressText->SetText(Format("{0}%", percentage));
}

void WorldItem::OnPackDownloaComplete(const std::string& packName, bool success)
{
    // After a failure the card keeps listening and the mark stays.
    if (!success || IsDestroyed()) return;
    ZQPADManager::Instance().RemoveDelegate(packName, *this);
    m_downloadNode->SetActive(false);
}

void WorldItem::OnPackDownloadTimeOut(const std::string& packName)
{
    ZQPADManager::Instance().CancelDownloading(packName);
    // Kept for later taps, which pass it to ShowWhyMissing. The message itself needs a card that
    // still stands.
    PackDownloadTimeOut = true;
    if (!IsDestroyed()) ShowTimeOut();
}

// Hands DownloadPack along as the action of the message, so the same card can try again.
void WorldItem::ShowTimeOut() { PackMessages::ShowTimeOut({this, &WorldItem::DownloadPack}); }
