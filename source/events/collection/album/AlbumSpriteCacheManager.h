#pragma once

#include "engine/scene/Template.h"
#include "engine/tables/NamedEnum.h"
#include "engine/time/Task.h"
#include "framework/core/SingleTon.h"

class Sprite;
class ZQ_PopSprites;

NAMED_ENUM(AlbumSpriteCacheState, NotLoaded = 0, Loading = 1, Loaded = 2)

// The pictures of the opened album's cards and sets, by name: "1001", "1_icon", "1_label", "sc_frame_1". Only one album's are held.
class AlbumSpriteCacheManager final : public SingleTon<AlbumSpriteCacheManager>
{
public:
    AlbumSpriteCacheState State() const { return m_state; }
    // Loads the opened album's pictures ahead, once the album runs and its asset pack is there.
    void UpdateStatus();

    // Null, with a line in the log, when there is no such picture.
    Task<const Sprite*> GetSpriteAsync(std::string spriteName);
    Task<> EnsureLoadedAsync(std::string activityName);

    // asleep
    void Release(); // and no longer follows the events

private:
    void Init() override;
    Task<> LoadAllAtlasesAsync(std::string activityName);
    void ReleaseLoadedResource();

    AlbumSpriteCacheState m_state = AlbumSpriteCacheState::NotLoaded;
    std::string m_loadedActivityName; // that is loading or loaded
    std::shared_ptr<const Template> m_loadedCardResource;
    const ZQ_PopSprites* m_albumCachedSprite = nullptr; // of the resource
};
