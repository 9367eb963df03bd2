/*
 * Reads one template's sprite list into a map by name and a list of folders, from which the two
 * lookups then answer. Before the first load has finished, both return null.
 */
#include "ui/sprites/ZQResourceLoader.h"

#include "framework/assets/ZQGameResManager.h"
#include "framework/core/ZQDebug.h"

Task<> ZQResourceLoader::LoadResourceAsync()
{
    const auto source = co_await ZQGameResManager::LoadAssetAsync<Template>(ResourcePath);
    // A failed load keeps the earlier entries, since the containers are cleared only after this
    // check.
    if (!source) co_return ZQDebug::LogError("ZQResourceLoader.prefab is null");
    m_resourceSprites.clear();
    m_SpriteAtlas.clear();
    const ZQ_SpriteAtlas* list = source->Root().Get<ZQ_SpriteAtlas>();
    if (!list) co_return;
    // emplace keeps the first of two sprites with the same name; the later one is only logged.
    for (const Sprite* sprite : list->m_Sprites)
        if (sprite && !m_resourceSprites.emplace(sprite->Name(), sprite).second)
            ZQDebug::LogError("ZQResourceLoader: two sprites are named " + sprite->Name());
    for (const std::string& folder : list->m_SpriteAtlas) m_SpriteAtlas.push_back({folder});
}

const Sprite* ZQResourceLoader::GetSpriteAsync(std::string_view spriteName) const
{
    if (spriteName.empty()) ZQDebug::LogWarning("[GetSpriteAsync] spriteName 为空");
    const auto found = m_resourceSprites.find(spriteName);
    return found == m_resourceSprites.end() ? nullptr : found->second;
}

const Sprite* ZQResourceLoader::GetAvatarSprite(int avatarOrFrameId) const
{
    // Folders are tried in list order, so the first that has a file for the id wins.
    for (const SpriteAtlas& atlas : m_SpriteAtlas)
        if (const Sprite* sprite = atlas.GetSprite(std::to_string(avatarOrFrameId))) return sprite;
    return nullptr;
}
