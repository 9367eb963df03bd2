/*
 * Finds sprites and templates by name in lists that components carry and that their Describe
 * functions bind to fields. A direct reference to a sprite hides a file of the same name in an
 * atlas folder, because the folders are tried only afterwards.
 */
#include "ui/sprites/ZQ_SpriteAtlas.h"

#include "framework/core/ZQDebug.h"

void ZQ_SpriteAtlas::Describe(Description<ZQ_SpriteAtlas>& is)
{
    is.Field("sprites", &ZQ_SpriteAtlas::m_Sprites);
    is.Field("atlases", &ZQ_SpriteAtlas::m_SpriteAtlas);
}
void ZQ_AssetsPrefab::Describe(Description<ZQ_AssetsPrefab>& is) { is.Field("prefabs", &ZQ_AssetsPrefab::PrefabList); }
REGISTER_COMPONENT(ZQ_SpriteAtlas);
REGISTER_COMPONENT(ZQ_PopSprites);
REGISTER_COMPONENT(ZQ_AssetsPrefab);

const Sprite* SpriteAtlas::GetSprite(std::string_view name) const
{
    // The folder has no closing slash: "Icons/Prop" and "12" give "Icons/Prop/12.png".
    const std::string address = folder + "/" + std::string(name) + ".png";
    // A miss is normal here, as callers try one folder after another, so Load is called only for a
    // file that exists.
    return Sprite::Exists(address) ? Sprite::Load(address) : nullptr;
}

const Sprite* ZQ_SpriteAtlas::GetSprite(std::string_view name) const
{
    for (const Sprite* sprite : m_Sprites)
        if (sprite && sprite->Name() == name) return sprite;
    for (const std::string& folder : m_SpriteAtlas)
        if (const Sprite* sprite = SpriteAtlas{folder}.GetSprite(name)) return sprite;
    return nullptr;
}

const Sprite* ZQ_PopSprites::GetSpriteByName(std::string_view name) const
{
    const Sprite* sprite = GetSprite(name);
    if (!sprite) ZQDebug::LogWarning("ZQ_PopSprites.GetSpriteByName: " + std::string(name) + " not found");
    return sprite;
}

std::shared_ptr<const Template> ZQ_AssetsPrefab::Find(std::string_view name, const char* caller) const
{
    // The name compared is that of the template's root node, not of its file. Null entries are
    // skipped, and the first match wins.
    for (const auto& prefab : PrefabList)
        if (prefab && prefab->Root().Name() == name) return prefab;
    ZQDebug::LogError(std::string("[ZQ_AssetsPrefab] ") + caller + " " + std::string(name) + " not found");
    return nullptr;
}

std::shared_ptr<const Template> ZQ_AssetsPrefab::GetPrefab(std::string_view name) const
{
    return Find(name, "GetPrefab");
}
