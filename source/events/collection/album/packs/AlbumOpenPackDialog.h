#pragma once

#include "events/collection/album/AlbumCollectionManager.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class AlbumPackOpening;

// Opens card packs, one after another, and then shows the rewards of the sets that they have completed.
class AlbumOpenPackDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab =
        "Assets/Duviriz/Act_AlbumCollection/map/Prefab/AlbumCollection_Spring/OpenPack.prefab";
    using Packs = AlbumCollectionManager::Packs;
    struct Data
    {
        Packs packs;
        Action<> completeAction; // runs after those rewards
        Action<> shownAction;    // runs once the page is fully there, or another dialog has covered it
    } data;
    static Data Sample();
    static Task<> SetStage();
    static void HideSample() { ZQUIDialogManager::OnCloseAllDialog(); }
    static constexpr float SecondsToSettle = 9; // the cards take their time

    static Task<> Show(Packs packs, Action<> completeAction = {}, Action<> shownAction = {});

    void Bind(Binder& b) override;
    void OnShowed() override;
    void OnHide() override;
    bool OnEscapePressed() override { return true; }

protected:
    void OnRemoved() override;

private:
    Task<> ProcessOpenPackAction();

    Ref<AlbumPackOpening> m_opening;
    bool m_isStarted = false; // it is shown again after another dialog has covered it
};
