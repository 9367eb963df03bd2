/*
 * Offers to pay for an upgrade's missing coins with diamonds. The split is worked out from the
 * wallet at each show and again at the press, so it follows changes made elsewhere. After a
 * successful payment the callback gets the cost that was taken; recording the upgrade is left to
 * it.
 */
#include "level/popups/upgrades/ZQDialog_popup_upgradeExchange.h"

#include "popups/currency/CurrencyBar.h"
#include "popups/currency/CurrencyHooks.h"

REGISTER_DIALOG(ZQDialog_popup_upgradeExchange);

void ZQDialog_popup_upgradeExchange::Show(int worldId, int needCoin, Action<UpgradeCost> upgradeCompleteCallback)
{
    ZQUIDialogManager::ShowDialog<ZQDialog_popup_upgradeExchange>(
        {worldId, needCoin, std::move(upgradeCompleteCallback)});
}

int ZQDialog_popup_upgradeExchange::CurrencyBarDisplayType() const
{
    return static_cast<int>(CurrencyType::COIN | CurrencyType::DIAMOND);
}
int ZQDialog_popup_upgradeExchange::CurrencyBarAlignment() const { return static_cast<int>(Corner::MiddleRight); }

void ZQDialog_popup_upgradeExchange::Bind(Binder& b)
{
    b.Node("Bg/content/text1_1", m_Coin);
    b.Node("Bg/content/text1_3", m_Diamond);
    b.Button("Bg/btn_close", [this] { OnClose(); }, {.quick = true});
    b.Button("Bg/btn_cost", this, &ZQDialog_popup_upgradeExchange::OnBtn_Cost);
}

void ZQDialog_popup_upgradeExchange::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsShow = ZQUIDialogOptionsShow::Default;
}

// Also on the way back from the shop, where the player may have bought coins.
void ZQDialog_popup_upgradeExchange::OnShow()
{
    ZQ47UIDialog::OnShow();
    OnUpdateUI();
    if (m_cost.diamond < 1) OnClose(); // the upgrade's own button takes coins
}

void ZQDialog_popup_upgradeExchange::OnUpdateUI()
{
    m_cost = UpgradeCost::Of(data.needCoin, data.worldId);
    m_Coin->SetText(std::to_string(m_cost.coin));
    m_Diamond->SetText(std::to_string(m_cost.diamond));
}

void ZQDialog_popup_upgradeExchange::OnBtn_Cost()
{
    // Saved before OnUpdateUI overwrites it. If 2 diamonds were shown and 3 are needed now, this
    // press only redraws the numbers, and another press accepts them; a lower cost goes through at
    // once.
    const int diamondsShown = m_cost.diamond;
    OnUpdateUI();
    if (m_cost.diamond > diamondsShown) return; // never more than the player has agreed to
    // A failed payment takes nothing and leaves the popup open, to be worked out anew when it is
    // shown again.
    if (!m_cost.Pay(data.worldId)) return CurrencyHooks::openShop();
    data.upgradeCompleteCallback(m_cost);
    OnClose();
}
