#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

class Animator;
class ZQUILangText;
enum class Enum_CD11_Sounds_gt : int;

// Celebrates the full album. After the first phase's reward it announces the second, and opens the free pack that comes with it.
class AlbumCompleteDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab =
        "Assets/Duviriz/Act_AlbumCollection/map/Prefab/AlbumCollection_Spring/AlbumComplete.prefab";
    struct Data
    {
        Action<> completeAction; // all of it is over
    } data;
    static Data Sample() { return {}; }
    static Task<> SetStage();

    static Task<> Show(Action<> completeAction = {});

    void Bind(Binder& b) override;
    void OnShowed() override;
    bool OnEscapePressed() override { return true; }

protected:
    void OnRemoved() override;

private:
    void BeginNextPhase();
    Task<> Present(std::string state, Enum_CD11_Sounds_gt sound);
    void UpdateView() const;
    Task<> OnGetBtnClicked();

    int m_albumId = 1;                // the phase that was finished
    bool m_bIsNewAlbumAction = false; // the next phase has begun
    bool m_isStarted = false;         // it is shown again after the reward has covered it

    Ref<Animator> m_animator;
    Ref<Node> m_continueObject, m_completeIcon1, m_completeIcon2, m_badge1, m_badge2;
    Ref<ZQUILangText> m_titleText, m_descriptionText;
};
