#pragma once

#include "engine/time/Task.h"
#include "framework/core/SingleTon.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"

#include <map>

// The sprites that all screens share: currency and prop icons by name, avatars and their frames by id. They are listed in
// one template, which is read at start-up.
class ZQResourceLoader final : public SingleTon<ZQResourceLoader>
{
public:
    static constexpr const char* ResourcePath = "Assets/Duviriz/UI_Pub/Prefab/ZQResourceLoader.prefab";

    Task<> LoadResourceAsync();

    const Sprite* GetSpriteAsync(std::string_view spriteName) const;
    const Sprite* GetAvatarSprite(int avatarOrFrameId) const;

private:
    std::map<std::string, const Sprite*, std::less<>> m_resourceSprites;
    std::vector<SpriteAtlas> m_SpriteAtlas;
};
