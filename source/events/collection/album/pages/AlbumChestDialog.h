#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

class AlbumChestItemView;
class Animator;

// The album's store, where the stars of duplicate cards buy chests. It closes for each chest, and opens again afterwards.
class AlbumChestDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_AlbumCollection/map/Prefab/PackStore.prefab";
    struct Data
    {
        Action<> dismissCallback; // the player has left the store
    } data;
    static Data Sample() { return {}; }
    static Task<> SetStage();

    static Task<> Show(Action<> complete);

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;
    void OnAnimationIn() override;
    void OnClosed() override;

private:
    Task<> OnPackBuyAction(AlbumChestItemView* cell);

    Ref<Animator> m_animator;
    Ref<Node> m_packContainer, m_propTemplate;
};
