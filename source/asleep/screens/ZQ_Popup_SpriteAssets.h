#pragma once

#include "engine/assets/Sprite.h"
#include "engine/scene/ComponentClass.h"

// Sprites that a popup looks up by name.
class ZQ_Popup_SpriteAssets final : public Component
{
public:
    static void Describe(Description<ZQ_Popup_SpriteAssets>& is);

    const Sprite* GetSpriteByName(std::string_view name) const; // ignores case; null when there is none

private:
    std::vector<const Sprite*> m_Assets;
};
