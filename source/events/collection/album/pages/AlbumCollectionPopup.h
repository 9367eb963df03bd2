#pragma once

#include "popups/PopupBase.h"

class ZQUILangText;

// Announces an album, and opens it the first time. Later it tells how much time is left, and at last that it is over.
class AlbumCollectionPopup final : public PopupBase
{
public:
    static constexpr const char* Prefab =
        "Assets/Duviriz/Act_AlbumCollection/map/Prefab/AlbumCollection_Spring/MainPopup.prefab";
    static PopupDataConfig* SampleRow();

    // Outside the automatic queue. Without a name it shows the opened album; without one, `complete` runs at once.
    static Task<> Show(std::string activityName, Action<> complete = {});

    void Bind(Binder& b) override;
    void OnDataAssigned() override;
    void OnShow() override;
    bool OnEscapePressed() override;

private:
    void UpdateCountDown();
    void UpdateView() const;
    void MarkReminders() const;
    void ForgetAlbum() const;
    void OnBtnCloseClicked();
    void OnStartClicked();
    bool IsAvailable() const;

    int m_phase = 1;                      // of an album that is over, the first
    bool m_bIsActivityOpenAction = false; // this showing has opened the album

    Ref<ZQUILangText> m_countDownText, m_finishText, m_titleText, m_descriptionText, m_playButtonText;
    Ref<Node> m_cover1, m_cover2, m_coverFinished;
};
