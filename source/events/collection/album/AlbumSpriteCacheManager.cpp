/*
 * Loads the card pictures of one album and hands them out by name. Both a picture request and the
 * map's float event lead to EnsureLoadedAsync, which waits for a load in progress and starts
 * another only if the wanted album isn't held. The state and the activity name together tell what
 * is held.
 */
#include "events/collection/album/AlbumSpriteCacheManager.h"

#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/pages/AlbumPrefabs.h"
#include "framework/assets/ZQGameResManager.h"
#include "framework/events/ZQEventDispatcher.h"
#include "popups/schedule/PopupDataConfig.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"

void AlbumSpriteCacheManager::Init()
{
    UpdateStatus();
    ZQEventDispatcher::AddEventAction(GameEvents::UpdateMapFloatData, this, &AlbumSpriteCacheManager::UpdateStatus);
}

void AlbumSpriteCacheManager::ReleaseLoadedResource()
{
    // Cleared before the release because it points into the resource and would dangle afterwards.
    // Pictures handed out earlier come from that resource too.
    m_albumCachedSprite = nullptr;
    ZQAsyncLoader::ReleaseAsset(m_loadedCardResource);
}

void AlbumSpriteCacheManager::UpdateStatus()
{
    PopupDataConfig* row = TheAlbum().ScheduleRow();
    if (row && row->IsAvailable() && row->IsPackReady()) EnsureLoadedAsync(row->resourceName);
}

Task<> AlbumSpriteCacheManager::EnsureLoadedAsync(std::string activityName)
{
    while (m_state == AlbumSpriteCacheState::Loading) co_await NextFrame();
    // Compared only after the wait, since the load that just ended may have failed or been for
    // another album. An empty name waits as well, but loads nothing.
    const bool isLoaded = m_state == AlbumSpriteCacheState::Loaded && m_loadedActivityName == activityName;
    if (!activityName.empty() && !isLoaded) co_await LoadAllAtlasesAsync(activityName);
}

Task<> AlbumSpriteCacheManager::LoadAllAtlasesAsync(std::string activityName)
{
    // Set before the first wait, so that a second caller stays in the loop of EnsureLoadedAsync
    // and doesn't start a load of its own.
    m_state = AlbumSpriteCacheState::Loading;
    m_loadedActivityName = activityName;
    ReleaseLoadedResource();
    const std::string address = AlbumPrefabs::Of(activityName, "CardResource");
    m_loadedCardResource = co_await ZQGameResManager::LoadAssetAsync<Template>(address);
    if (m_loadedCardResource) m_albumCachedSprite = m_loadedCardResource->Root().Get<ZQ_PopSprites>();
    if (m_albumCachedSprite)
    {
        m_state = AlbumSpriteCacheState::Loaded;
        co_return;
    }
    ZQDebug::LogError("[AlbumSpriteCache] no card pictures at " + address);
    // Forgetting the name and going back to NotLoaded lets waiting callers go on and the next
    // request try again.
    m_loadedActivityName.clear();
    m_state = AlbumSpriteCacheState::NotLoaded;
}

Task<const Sprite*> AlbumSpriteCacheManager::GetSpriteAsync(std::string spriteName)
{
    if (spriteName.empty())
    {
        ZQDebug::LogWarning("[AlbumSpriteCache] spriteName 为空");
        co_return nullptr;
    }
    co_await EnsureLoadedAsync(TheAlbum().CurrentActivityName());
    co_return m_albumCachedSprite ? m_albumCachedSprite->GetSpriteByName(spriteName) : nullptr;
}
