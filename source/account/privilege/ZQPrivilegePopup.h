/*
 * A dialog that follows the player's membership and daily award, and keeps the reward cells it has
 * filled for the collect animation.
 */
#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

class ZQRewardItem;

// Presents the app store's membership, and hands a member the daily award.
class ZQPrivilegePopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/privilege_popup.prefab";
    static void Show();

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShow() override;
    void OnDestory() override;

private:
    // Listens from OnStart until OnDestory; losing the focus changes nothing.
    void OnApplicationFocus(bool focus);
    void UpdateView();
    void OnBtnConfirm();
    Task<> ProcessPrivilegeAward();

    Ref<ZQUILangText> m_descriptionText, m_btnText;
    Ref<class Animator> m_btnConfirm;
    Ref<Node> m_content;
    // Holds just the cells that were given a reward, in the order of the award.
    std::vector<Ref<ZQRewardItem>> m_propsItems;
};
