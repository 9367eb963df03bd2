/*
 * Fills the pass's shop card with the product's name and plays a sound when its button is tapped.
 * The button doesn't start a purchase itself but opens the dialog.
 */
#include "events/passes/golden_ticket/ShopGoldenTicketItem.h"

#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "events/passes/golden_ticket/popups/GoldenTicketMainPackPopup.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(ShopGoldenTicketItem);

void ShopGoldenTicketItem::Bind(Binder& b)
{
    ShopBaseItem::Bind(b);
    b.Node("title/name_text", m_productNameText);
    b.Button("btn_price", this, &ShopGoldenTicketItem::OnBuy);
}

void ShopGoldenTicketItem::UpdateComponents() { m_productNameText->OnSetLanCfgId(m_config->name_id); }

void ShopGoldenTicketItem::OnBuy()
{
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::ShopPurchase);
    // The shop may close while the dialog is open, so the card is held by a Ref and tested before
    // use. Its status change is reported only if the pass is owned by then.
    GoldenTicketMainPackPopup::ShowMainPack(GoldenTicketMainPackPopup::FromShop,
                                            [item = Ref<ShopGoldenTicketItem>(this)] {
                                                if (item && ThePass().IsGoldenTicketPackPurchased())
                                                    item->ItemStatusChangeDelegate();
                                            });
}
