/*
 * Adds the kitchen's upgrades to the popup after a loss: a button, a mark on it and a tip that
 * points to it. It relies on the base for the level's data and for retrying.
 */
#include "level/popups/lose/ZQ_Popup_Lose.h"

#include "level/popups/lose/ZQ_Popup_LoseUpgradeTipPop.h"
#include "level/popups/upgrades/KitchenUpgrades.h"
#include "level/popups/upgrades/ZQ_Popup_Upgrade.h"

REGISTER_DIALOG(ZQ_Popup_Lose);

void ZQ_Popup_Lose::Bind(Binder& b)
{
    LosePopup::Bind(b);
    b.Node("Bg/btn_retry", m_BtnRetry);
    b.Node("Bg/btn_upgrade", m_BtnUpgrade);
    b.Node("Bg/btn_upgrade/hint_upgrade", m_hint_upgrade);
    b.Button("Bg/btn_upgrade", this, &ZQ_Popup_Lose::OnClickUpgrade);
}

void ZQ_Popup_Lose::OnShow()
{
    constexpr float BesideTheUpgrades = 140;
    LosePopup::OnShow();
    const bool hasUpgrades = KitchenUpgrades::AreUnlocked();
    m_BtnUpgrade->SetActive(hasUpgrades);
    // The retry button stands at x = 140 beside the upgrade button, or at 0 when that one is
    // hidden. Its height stays as the template has it.
    m_BtnRetry->SetAt({hasUpgrades ? BesideTheUpgrades : 0, m_BtnRetry->At().y});
    m_hint_upgrade->OnUpdateUI(m_level.place.worldId, m_level.place.kitchenId, TheLevel().FightConfig());
}

void ZQ_Popup_Lose::ShowTip()
{
    if (m_level.Type() != LevelType::Main) return;
    // The mark's visibility, set in OnShow, is the answer to whether an upgrade is due. If it is
    // hidden, the tip is about boosters.
    if (m_hint_upgrade->GetNode().IsActive())
        LoseHooks::showUpgradeTip(*m_BtnUpgrade, {this, &ZQ_Popup_Lose::OnClickUpgrade});
    else
        ShowItemTip();
}

void ZQ_Popup_Lose::OnClickUpgrade()
{
    ZQ_Popup_Upgrade::Show({.level = m_level.place, .levelType = m_level.Type(), .inFight = true});
}
