#pragma once

#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class Animator;
class WorldItem;
class ZQ_PopSprites;
class ZQScrollPageView;
struct MapWorldConfig;

// A card for each world, from which the player travels. It opens on the last world that is unlocked; when the next one is
// due, it moves there and unlocks it.
class WorldChoosePage final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/GameMap/base/Prefabs/world_choose.prefab";
    static Task<> Show();

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override { m_block.emplace(); }
    Task<> OnLoadRes(bool resume) override;
    void OnShow() override;
    void OnAnimationIn() override;
    void OnShowed() override;
    void OnHide() override;

protected:
    void OnRemoved() override;

private:
    static constexpr int WorldItemsPerFrame = 3;
    static constexpr const char *WorldSpritePrefix = "world_card_", *FadesIn = "popup_fade_in";

    bool AddCard(const MapWorldConfig& world);
    Vec2 ListPositionOf(const WorldItem& card) const;
    Task<> FadeIn();
    Task<> UnlockNextWorld(Ref<WorldItem> card);
    void OnWorldItemClicked(WorldItem& item);

    Ref<ZQScrollPageView> m_PageView;
    Ref<WorldItem> m_worldItemTemplate;
    Ref<ZQ_PopSprites> m_worldSprites;
    Ref<Animator> m_animator;
    std::vector<Ref<WorldItem>> m_items;
    std::optional<InputBlock> m_block; // until the list stands
    Task<> m_opening;
    bool m_isMusicOn = false;
};
