#pragma once

#include "engine/assets/Sprite.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Template.h"

#include <string>
#include <string_view>
#include <vector>

// The pictures of one folder, by name.
struct SpriteAtlas
{
    std::string folder;
    const Sprite* GetSprite(std::string_view name) const; // silently none
};

// Pictures that a screen needs by name: those in its list, then those of its folders.
class ZQ_SpriteAtlas : public Component
{
public:
    static void Describe(Description<ZQ_SpriteAtlas>& is);

    std::vector<const Sprite*> m_Sprites;
    std::vector<std::string> m_SpriteAtlas; // addresses of folders

    const Sprite* GetSprite(std::string_view name) const;
};

// The same for popups, where a missing picture is a mistake worth a line in the log.
class ZQ_PopSprites final : public ZQ_SpriteAtlas
{
public:
    static void Describe(Description<ZQ_PopSprites>& is) { is.Also<ZQ_SpriteAtlas>(); }
    const Sprite* GetSpriteByName(std::string_view name) const;
};

// Templates that a screen needs by name.
class ZQ_AssetsPrefab final : public Component
{
public:
    static void Describe(Description<ZQ_AssetsPrefab>& is);

    std::vector<std::shared_ptr<const Template>> PrefabList;

    bool HasPrefab(std::string_view name) const;
    std::shared_ptr<const Template> GetPrefab(std::string_view name) const;

private:
    std::shared_ptr<const Template> Find(std::string_view name, const char* asker) const;
};
