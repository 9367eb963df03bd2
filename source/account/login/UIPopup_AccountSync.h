#pragma once

#include "account/login/ZQAccount.h"
#include "engine/ui/Image.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

// The texts of a card that shows one save.
struct SaveCard
{
    void Bind(Binder& b, const std::string& path);
    void Show(const ZQRemoteStorage::AccountData& save) const;

    Ref<ZQUILangText> title, level, diamonds, coins;
    Ref<Image> coinIcon;
};

// Shows the local and the cloud save side by side. It stays until the player has kept one, and then closes all dialogs. Only
// when the disk has no room for that, it closes alone.
class UIPopup_AccountSync final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/setting/popup_accountSync.prefab";
    using Data = ZQAccount::Conflict;
    Data data;
    static Data Sample();
    static void HideSample() { ZQUIDialogManager::OnCloseAllDialog(); }

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;
    bool OnEscapePressed() override { return true; }

private:
    void ShowSaves();
    void OnUseLocalStorage();
    void OnUseRemoteStorage();
    void OnConfirmUseLocalStorage() { Keep(&ZQRemoteStorage::OnUseLocal); }
    void OnConfirmUseRemoteStorage() { Keep(&ZQRemoteStorage::OnUseRemote); }
    Task<> Keep(Task<ZQRemoteStorage::Outcome> (ZQRemoteStorage::*use)());

    Ref<ZQUILangText> m_TextDescribe;
    SaveCard m_local, m_remote;
};

// Shows the chosen save once more before the other is given up.
class UIPopup_AccountSyncConfirm final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/setting/popup_confirmaccountSync.prefab";
    enum class UIPopup_AccountSyncConfirm_Type { Local, Remote_Facebook, Remote_Apple };
    struct Data
    {
        UIPopup_AccountSyncConfirm_Type type{};
        ZQRemoteStorage::AccountData save;
        Action<> onConfirm; // after it has closed
    } data;
    static Data Sample();

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;

private:
    SaveCard m_card;
    Ref<Node> m_AccountLogo, m_phone, m_cloud;
};
