#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

// On iOS, at most once in two days: explains around a rewarded ad why the player should allow tracking.
class ATTGuidePopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/popup_att_guide.prefab";
    static constexpr const char *AfterRewardPage = "ios_att_guide1", *NoAdPage = "ios_att_guide2";
    struct Data
    {
        std::string page;
    } data;
    static Data Sample() { return {AfterRewardPage}; }

    // In the main store.
    static constexpr const char* KEY_LAST_SHOW_ATTGUIDE_TIMESTAMP = "KEY_LAST_SHOW_ATTGUIDE_TIMESTAMP";
    static constexpr const char* KEY_LAST_OPEN_SETTING_PAGE_SOURCE = "KEY_LAST_OPEN_SETTING_PAGE_SOURCE";

    static bool NeedShowATTGuide();
    // Calls back once the guide is gone; at once if it isn't due.
    static Task<> Show(std::string page, Action<> completeCallback);
    static void UpdateATTGuideTimeStamp();
    // Tells analytics if the player has allowed tracking since pressing Continue.
    static void CheckLocalAttFlag();

    void Bind(Binder& b) override;
    void OnStart() override { UpdateView(); }
    void OnShowed() override;

private:
    void UpdateView();
    void OnContinueBtnClicked();

    Ref<ZQUILangText> m_contentText;
    Ref<Node> m_guide1Role, m_guide2Role;
};
