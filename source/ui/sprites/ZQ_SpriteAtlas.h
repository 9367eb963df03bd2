#pragma once

#include "engine/assets/Sprite.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Template.h"

#include <string>
#include <string_view>
#include <vector>

// The sprites of one folder, by name.
struct SpriteAtlas
{
    std::string folder;
    const Sprite* GetSprite(std::string_view name) const; // null, without a log line, when there is none
};

// Sprites that a screen looks up by name: first in its list, then in its atlases.
class ZQ_SpriteAtlas : public Component
{
public:
    static void Describe(Description<ZQ_SpriteAtlas>& is);

    std::vector<const Sprite*> m_Sprites;
    std::vector<std::string> m_SpriteAtlas; // addresses of folders

    const Sprite* GetSprite(std::string_view name) const;
};

// The same for popups; a missing sprite is logged.
class ZQ_PopSprites final : public ZQ_SpriteAtlas
{
public:
    static void Describe(Description<ZQ_PopSprites>& is) { is.Also<ZQ_SpriteAtlas>(); }
    const Sprite* GetSpriteByName(std::string_view name) const;
};

// Templates that a screen looks up by name. A missing one is logged.
class ZQ_AssetsPrefab final : public Component
{
public:
    static void Describe(Description<ZQ_AssetsPrefab>& is);

    std::vector<std::shared_ptr<const Template>> PrefabList;

    std::shared_ptr<const Template> GetPrefab(std::string_view name) const;

    // asleep
    bool HasPrefab(std::string_view name) const;

private:
    std::shared_ptr<const Template> Find(std::string_view name, const char* caller) const;
};
