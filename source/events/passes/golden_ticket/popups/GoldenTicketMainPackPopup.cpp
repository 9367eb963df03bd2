#include "events/passes/golden_ticket/popups/GoldenTicketMainPackPopup.h"

#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "events/passes/golden_ticket/popups/GoldenTicketPackTips.h"
#include "events/passes/golden_ticket/popups/GoldenTicketPurchasePopup.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(GoldenTicketMainPackPopup);

Task<> GoldenTicketMainPackPopup::ShowMainPack(std::string page, Action<> completeCallback)
{
    const auto popup = co_await ZQUIDialogManager::ShowDialog<GoldenTicketMainPackPopup>(
        ThePass().MonthAsset("GoldenTicketPack") + ".prefab", ZQUIDialogManager::WhenBusy::WaitForTurn);
    if (!popup) co_return completeCallback();
    popup->m_fromPage = std::move(page);
    popup->OpenAlone(ResourceName, std::move(completeCallback));
}

void GoldenTicketMainPackPopup::Bind(Binder& b)
{
    PassPopup::Bind(b);
    b.Node("", m_animator);
    b.Animation("", "gift_in");
    b.Node("Bg/content/normal/btn_price/price/Text", m_priceNormalText);
    b.Node("Bg/content/super/btn_price/price/Text", m_priceSuperlText);
    const auto buy = [this](const ShopDataConfig* GoldenTicketMainPackPopup::*product) {
        return [this, product] { ShopDataManager::Instance().PurchaseItem(this->*product, PayPage); };
    };
    b.Button("Bg/content/normal/btn_price", buy(&GoldenTicketMainPackPopup::m_normalPackCfg));
    b.Button("Bg/content/super/btn_price", buy(&GoldenTicketMainPackPopup::m_superPackCfg));
    b.Button("Bg/content/normal/btn_descri", [] { GoldenTicketPackTips::Show(GoldenTicketPackTips::Kind::Normal); });
    b.Button("Bg/content/super/btn_descri", [] { GoldenTicketPackTips::Show(GoldenTicketPackTips::Kind::Super); });
}

void GoldenTicketMainPackPopup::Init(Node* node)
{
    m_normalPackCfg = ShopDataManager::Instance().GetProductByProductID(GoldenTicketManager::PackId);
    m_superPackCfg = ShopDataManager::Instance().GetProductByProductID(GoldenTicketManager::SuperPackId);
    PassPopup::Init(node);
}

void GoldenTicketMainPackPopup::OnConfig()
{
    OptionsShow = ZQUIDialogOptionsShow::HidePrevious;
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void GoldenTicketMainPackPopup::OnAnimationIn() { ComeIn(); }

Task<> GoldenTicketMainPackPopup::ComeIn()
{
    co_await ZQAnimatorExt::PlayAsync(*m_animator, "gift_in");
    if (!IsDestory()) OnShowed();
}

void GoldenTicketMainPackPopup::OnShow()
{
    PassPopup::OnShow();
    if (m_normalPackCfg) m_priceNormalText->SetText(m_normalPackCfg->GetPriceString());
    if (m_superPackCfg) m_priceSuperlText->SetText(m_superPackCfg->GetPriceString());
}

// The purchase itself has marked the pass as bought. If this dialog is gone by now, the first paid row waits on the page.
void GoldenTicketMainPackPopup::OnPayResult(const std::string& page, bool success, const std::string& productID,
                                            const std::string&)
{
    if (!success || page != PayPage || productID.find(GoldenTicketManager::ProductText) == std::string::npos) return;
    ThePass().ProcessGoldPayQtrEvent(productID, m_fromPage);
    if (const auto* row = ThePass().GetRewardCfgByLevel(GoldenTicketManager::Track::Paid, 0))
        (void)ThePass().Claim(*row);

    const auto self = shared_from_this();
    const Action<> complete = TakeCloseCallback();
    if (m_fromPage == FromPhasePack)
        ZQUIDialogManager::OnCloseAllDialog();
    else
        OnClose();
    GoldenTicketPurchasePopup::Show(complete);
}
