/*
 * One prefab holds the nodes of both kinds of update, and a single flag picks which are visible
 * and what leaving means. The flag is set by Show before OnStart reads it.
 */
#include "platform/update/ZQNewVersionDialog.h"

#include "engine/system/Device.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/update/ZQUpdateCheck.h"

REGISTER_DIALOG(ZQNewVersionDialog);

// `updateIM` stands for a forced update; it is not the needUpdate of ZQUpdateCheck's verdict.
Task<> ZQNewVersionDialog::Show(bool updateIM)
{
    co_await ZQUIDialogManager::ShowUntilClosed<ZQNewVersionDialog>({.m_NeedUpdate = updateIM});
}

void ZQNewVersionDialog::Bind(Binder& b)
{
    b.Node("Bg/btn_notyet", m_Notyet);
    b.Node("Bg/btn_update", m_Upgrade);
    b.Node("Bg/btn_update1", m_Upgrade1);
    b.Node("Bg/text_optional", m_optionalText);
    b.Node("Bg/text_forced", m_forcedText);
    b.Button("Bg/btn_update", OnUpgrade);
    b.Button("Bg/btn_update1", OnUpgrade);
    b.Button("Bg/btn_notyet", this, &ZQNewVersionDialog::OnSkip);
    b.Button("Bg/btn_close", this, &ZQNewVersionDialog::OnSkip);
}

void ZQNewVersionDialog::UpdateButton()
{
    for (Node* node : {m_Notyet, m_Upgrade, m_optionalText}) node->SetActive(!data.m_NeedUpdate);
    for (Node* node : {m_Upgrade1, m_forcedText}) node->SetActive(data.m_NeedUpdate);
}

bool ZQNewVersionDialog::OnEscapePressed()
{
    OnSkip();
    return true;
}

// The close button, the "not yet" button and the back key all end here, so none of them gets the
// player past a forced update.
void ZQNewVersionDialog::OnSkip()
{
    if (data.m_NeedUpdate) return Device::QuitApp();
    OnClose();
}

// The dialog stays open, for the player may come back without having updated.
void ZQNewVersionDialog::OnUpgrade()
{
    ZQBaseSDKManager::Instance().gotoUpdate();
    // The config is empty if the last check found no record, and then there is no version to
    // remember.
    if (const auto& config = ZQUpdateCheck::Instance().CurrentVersionConfig)
        ZQUpdateCheck::SetUpdatedVersion(config->latestVersion);
}
