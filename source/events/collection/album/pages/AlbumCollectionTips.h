#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

class Animator;
class ScrollView;
class ZQUIButton;
class ZQ_ScrollPage;

// How the album works, on two pages: the album, and the card packs. The close button leads from the first to the second.
class AlbumCollectionTips final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_AlbumCollection/map/Prefab/tips.prefab";
    static constexpr int AlbumPage = 0, PacksPage = 1;
    struct Data
    {
        int pageIndex = AlbumPage;
        Action<> dismissAction; // it has closed
    } data;
    static Data Sample() { return {}; }

    static Task<> ShowTips(int pageIndex, Action<> dismissAction = {});

    void Bind(Binder& b) override;
    void Init(Node* node) override;
    void OnConfig() override;
    void OnShow() override;
    void OnAnimationIn() override;
    void OnShowed() override;
    void OnClosed() override;

private:
    static constexpr const char* ID_ANI_SHOW = "Show";

    Task<> ComeIn();
    void OnCloseBtnClicked();
    void SetButtonAndScroll(bool enabled) const;
    void SelectPage(int pageIndex);
    float ContentX() const; // at which the current page is in view

    Ref<Animator> m_animatorPage1, m_animatorPage2;
    Ref<ZQ_ScrollPage> m_scrollPage;
    Ref<ScrollView> m_scrollRect;
    Ref<ZQUIButton> m_closetBtn;
};
