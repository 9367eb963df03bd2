/*
 * Declares the dialog for the player's avatar, frame and name, with references to its nodes and
 * widgets and the two values it keeps between events: the type on display and the selected item.
 */
#pragma once

#include "player/rewards/AvatarConfig.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

// Forward declarations do here because these types are only named in references and in Ref; code
// that uses their members needs their headers.
class Animator;
class AvatarItem;
class InputField;
class ScrollView;
class UserAvatarItem;

// The player's profile: choosing or buying an avatar and a frame, and editing the name. A tap on an item only previews it.
class UIPopupAvatar final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/setting/popup_avatar.prefab";
    static void Show();

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShowed() override;
    void OnHide() override;
    // `completed` may be left out, so test it before calling it: an empty std::function throws.
    void OnClose(std::function<void()> completed = {}) override;

private:
    using Type = Enum_AvatarConfig_Type;

    void UpdateView();
    void UpdateNews();
    void UpdateBtnSave();
    void OnSelectChanged(Type type);
    void OnItemClicked(AvatarItem& item);
    void OnBtnSave();
    // The row comes by value because a coroutine that waits can outlive what a reference points
    // to.
    Task<> Buy(AvatarConfig row);
    void OnBtnRandom();
    void OnEndEdit(const std::string& text);

    Type m_displayType = Type::Avatar;
    Ref<AvatarItem> m_selectedItem;

    Ref<Node> m_itemPrefab, m_avatarContent, m_editImageNode, m_guideNode, m_priceNode, m_avatarNews, m_frameNews;
    Ref<ScrollView> m_list;
    Ref<Animator> m_selectAvatar, m_selectFrame, m_saveLook;
    Ref<InputField> m_inputField;
    Ref<UserAvatarItem> m_currentUserAvatarItem;
    Ref<ZQUIButton> m_btnSave;
    Ref<ZQUILangText> m_saveText, m_costText;
    Ref<Image> m_lockCurrencyIcon;
};
