#include "level/popups/lose/ZQ_Popup_Lose.h"

#include "level/popups/lose/ZQ_Popup_LoseUpgradeTipPop.h"
#include "level/popups/upgrades/KitchenUpgrades.h"
#include "level/popups/upgrades/ZQ_Popup_Upgrade.h"

REGISTER_DIALOG(ZQ_Popup_Lose);

void ZQ_Popup_Lose::Bind(Binder& b)
{
    LosePopup::Bind(b);
    b.Node("Bg/btn_upgrade", m_BtnUpgrade);
    b.Node("Bg/btn_upgrade/hint_upgrade", m_hint_upgrade);
    b.Button("Bg/btn_upgrade", this, &ZQ_Popup_Lose::OnClickUpgrade);
}

void ZQ_Popup_Lose::OnShow()
{
    LosePopup::OnShow();
    m_BtnUpgrade->SetActive(KitchenUpgrades::AreUnlocked());
    m_hint_upgrade->OnUpdateUI(m_level.place.worldId, m_level.place.kitchenId, TheLevel().FightConfig());
}

void ZQ_Popup_Lose::ShowTip()
{
    if (m_level.Type() != LevelType::Main) return;
    if (m_hint_upgrade->GetNode().IsActive())
        LoseHooks::showUpgradeTip(*m_BtnUpgrade, {this, &ZQ_Popup_Lose::OnClickUpgrade});
    else
        ShowItemTip();
}

void ZQ_Popup_Lose::OnClickUpgrade()
{
    ZQ_Popup_Upgrade::Show({.level = m_level.place, .levelType = m_level.Type(), .inFight = true});
}
