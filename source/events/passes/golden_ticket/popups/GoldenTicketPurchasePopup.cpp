/*
 * Thanks the player for a purchase and lets the bought item fly off when they continue.
 * ShowUntilClosed finishes only when the dialog has closed, so its caller can go on from there.
 * OnContinue plays the animations once and then closes.
 */
#include "events/passes/golden_ticket/popups/GoldenTicketPurchasePopup.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/animation/Tween.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/ZQRewardItem.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"

REGISTER_DIALOG(GoldenTicketPurchasePopup);

Task<> GoldenTicketPurchasePopup::ShowUntilClosed()
{
    // Relies on the purchase having been recorded already, since this picks the prefab.
    const bool isSuper = ThePass().IsGoldenTicketSuperPackPurchased();
    co_await ZQUIDialogManager::UntilClosed(co_await ZQUIDialogManager::ShowDialog<GoldenTicketPurchasePopup>(
        isSuper ? SuperPrefab : Prefab, ZQUIDialogManager::WhenBusy::WaitForTurn));
}

void GoldenTicketPurchasePopup::Bind(Binder& b)
{
    b.Node("Bg/prop", m_propsItem);
    b.Node("Bg/light", m_light);
    // The plain prefab may lack this node, so m_score is checked before use.
    b.Optional("Bg/score", m_score);
    b.Button("Bg/btn_continue", this, &GoldenTicketPurchasePopup::OnContinue);
}

void GoldenTicketPurchasePopup::OnShow()
{
    constexpr float IconSize = 140;
    ZQ47UIDialog::OnShow();
    m_propsItem->SetIconSize(IconSize, IconSize);
    m_propsItem->UpdatePropItem(Props::Item::ThirtySeconds, 1);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::LevelChestOpen);
}

Task<> GoldenTicketPurchasePopup::OnContinue()
{
    // Sets the flag and looks at its old value in one step, so a second press during the animation
    // ends here.
    if (std::exchange(m_isCollected, true)) co_return;
    constexpr float FlyingScale = 1.3f, Rise = 0.8f, Seconds = 0.4f;
    m_light->SetActive(false);
    if (m_score)
        Tween(*m_score).Then(MoveBy(*m_score, {0, Rise}), Seconds, Ease::InQuad).Then(FadeTo(*m_score, 0), Seconds);
    {
        // Both guards end with this block, before the dialog closes.
        const InputBlock block;
        const PackIconShown knapsack;
        co_await m_propsItem->ShowCollectAnimation(FlyingScale);
    }
    OnClose();
}
