/*
 * Offers two shop products in one dialog and follows a purchase through to the thanks.
 * ShowMainPack opens the dialog and leaves in it the page it was opened from, which OnBought reads
 * for the analytics and to decide how much to close. A purchase claims the first paid row, closes
 * the dialog and then has ThankThen run the caller's callback last.
 */
#include "events/passes/golden_ticket/popups/GoldenTicketMainPackPopup.h"

#include "engine/animation/Animator.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "events/passes/golden_ticket/popups/GoldenTicketPackTips.h"
#include "events/passes/golden_ticket/popups/GoldenTicketPurchasePopup.h"

REGISTER_DIALOG(GoldenTicketMainPackPopup);

namespace
{
constexpr const char *ComesIn = "gift_in", *Waits = "gift_st";

Task<> ThankThen(Action<> complete)
{
    co_await GoldenTicketPurchasePopup::ShowUntilClosed();
    complete();
}
} // namespace

Task<> GoldenTicketMainPackPopup::ShowMainPack(std::string page, Action<> completeCallback)
{
    const auto popup = co_await ZQUIDialogManager::ShowDialog<GoldenTicketMainPackPopup>(
        ThePass().MonthAsset("GoldenTicketPack") + ".prefab", ZQUIDialogManager::WhenBusy::WaitForTurn);
    // Without a popup there is nothing to mark; with one, this replaces the default page set in
    // the class.
    if (popup) popup->m_fromPage = std::move(page);
    BindOutsideQueue(popup, ResourceName, std::move(completeCallback));
}

void GoldenTicketMainPackPopup::Bind(Binder& b)
{
    PassPopup::Bind(b);
    b.Node("", m_animator);
    b.Animation("", ComesIn);
    b.Animation("", Waits);
    b.Node("Bg/content/normal", m_normal);
    b.Node("Bg/content/super", m_super);
    b.Button("Bg/content/normal/btn_descri", [] { GoldenTicketPackTips::Show(GoldenTicketPackTips::Kind::Normal); });
    b.Button("Bg/content/super/btn_descri", [] { GoldenTicketPackTips::Show(GoldenTicketPackTips::Kind::Super); });
}

void GoldenTicketMainPackPopup::OnDataAssigned()
{
    PassPopup::OnDataAssigned();
    const ShopDataManager& shop = ShopDataManager::Instance();
    Sell(*m_normal, shop.GetProductByProductID(GoldenTicketManager::PackId));
    Sell(*m_super, shop.GetProductByProductID(GoldenTicketManager::SuperPackId));
}

void GoldenTicketMainPackPopup::OnConfig()
{
    OptionsShow = ZQUIDialogOptionsShow::HidePrevious;
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void GoldenTicketMainPackPopup::OnAnimationIn() { ComeIn(m_animator, ComesIn, Waits); }

// The purchase itself has marked the pass as bought. If this dialog is gone by then, the first paid row waits on the page.
void GoldenTicketMainPackPopup::OnBought(const ShopDataConfig& product)
{
    // The gain is reported only if the claim succeeds, so a missing or unclaimable row leaves no
    // event.
    if (const auto* row = ThePass().GetRewardCfgByLevel(GoldenTicketManager::Track::Paid, 0))
        if (ThePass().Claim(*row)) ThePass().ProcessGoldResourceGetEvent(row->RewardType, row->GetRewardData());
    ThePass().ProcessGoldPayQtrEvent(product.product_id_internal, m_fromPage);

    // Closing may free this dialog, and this reference keeps it alive to the end of the method.
    const auto self = shared_from_this();
    // Taken before the close, because it has to wait until the thanks have been closed.
    const Action<> complete = TakeClosedCallback();
    // The phase pack popup opens this dialog over itself, so after a purchase from there
    // everything closes. From elsewhere only this dialog goes.
    if (m_fromPage == FromPhasePack)
        ZQUIDialogManager::OnCloseAllDialog();
    else
        OnClose();
    ThankThen(complete);
}
