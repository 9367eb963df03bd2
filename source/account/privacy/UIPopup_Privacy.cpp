/*
 * Asks for consent to the legal texts and remembers it in the device's settings. Show skips the
 * dialog if consent is stored; otherwise Confirm stores it and passes the caller's callback on to
 * OnClose. Exit quits without storing anything, so the question returns at the next start.
 */
#include "account/privacy/UIPopup_Privacy.h"

#include "account/privacy/ZQURL.h"
#include "config/ZQGameConfigManager.h"
#include "engine/system/Device.h"
#include "engine/system/Settings.h"

REGISTER_DIALOG(UIPopup_Privacy);

void UIPopup_Privacy::StoreAcceptance()
{
    Settings::SetInt(KEY_USER_ACCEPT_PRIVACY, 1);
    Settings::Save();
}

void UIPopup_Privacy::Show(Action<> onAccepted)
{
    if (Settings::GetInt(KEY_USER_ACCEPT_PRIVACY) != 0) return onAccepted();
    ZQUIDialogManager::ShowDialog<UIPopup_Privacy>({std::move(onAccepted)}, ZQUIDialogManager::WhenBusy::WaitForTurn);
}

void UIPopup_Privacy::Bind(Binder& b)
{
    const std::string links = "Bg/content/ScrollView/Viewport/Content/links";
    // The returned handler holds its own copy of the page, since it runs on a tap long after Bind
    // has returned and a reference to the parameter would dangle.
    const auto opens = [](ZQURL::Page page) { return [page] { ZQURL::Open(page); }; };
    b.Node(links, m_chinaLinks);
    b.Node("Bg/content/Terms", m_termsLink);
    b.Node("Bg/content/privacy", m_privacyLink);
    b.Button("Bg/btn_confirm", this, &UIPopup_Privacy::OnConfirmBtnClicked);
    b.Button("Bg/btn_exit", Device::QuitApp);
    b.Button("Bg/content/Terms", opens(ZQURL::PublisherTerms));
    b.Button("Bg/content/privacy", opens(ZQURL::PublisherPrivacy));
    b.Button(links + "/protocol", opens(ZQURL::PROTOCOL), {.scale = false});
    b.Button(links + "/privacy", opens(ZQURL::PRIVACY), {.scale = false});
    b.Button(links + "/kids_potocol", opens(ZQURL::KIDS_PROTOCOL), {.scale = false});
    b.Button(links + "/kids_privacy", opens(ZQURL::KIDS_PRIVACY), {.scale = false});
}

void UIPopup_Privacy::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    // Set after the base class's OnConfig, so this choice is the one that stays.
    OptionsShowAni = ZQUIDialogOptionsShowAni::None;
}

void UIPopup_Privacy::OnStart()
{
    // Both sets of links are bound, but one is shown: the studio's four pages for the China
    // channel, the publisher's two elsewhere.
    const bool isChina = ZQGameConfigManager::Instance().IsChannelCN();
    m_chinaLinks->SetActive(isChina);
    m_termsLink->SetActive(!isChina);
    m_privacyLink->SetActive(!isChina);
}

void UIPopup_Privacy::OnConfirmBtnClicked()
{
    // Stored before the callback is passed on, so whatever it starts already finds the consent
    // saved.
    StoreAcceptance();
    OnClose(data.onAccepted);
}
