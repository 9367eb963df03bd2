/*
 * Builds the page that sells the revive pack at the left of an offer. AddPage picks the tier,
 * loads the matching template and hands over to Init, which fills in the item, the goods and the
 * price. A tap on the button passes the tier and the offer's callback to RevivePack, which does
 * the selling.
 */
#include "level/popups/revive/ZQ_FightLeftPanelRestore.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/scene/Template.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Text.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "level/popups/boosters/BoosterIcon.h"
#include "level/popups/revive/RevivePack.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/ZQRewardItem.h"
#include "shop/products/DiscountText.h"
#include "shop/products/ShopDataManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(ZQ_FightLeftPanelRestore);

// In the log: 0 for more time, 1 for more customers, 2 for a second chance.
static int KindOf(Props::Item item) { return static_cast<int>(Props::Item::ThirtySeconds) - static_cast<int>(item); }

Task<> ZQ_FightLeftPanelRestore::AddPage(Ref<Node> content, ZQ_FightLeftPanel::Offer offer)
{
    const RevivePack& pack = RevivePack::Instance();
    if (pack.FlagBuy) co_return;
    // Worked out once and kept. Product, template and later purchase then agree, even if the
    // player's diamonds change while the template loads.
    const int tier = RevivePack::Tier(), kind = KindOf(offer.item);
    ZQDebug::LogWarning(Format("创建复活礼包面板: {0}, index: {1}", kind, tier));
    const ShopDataConfig* product = pack.ProductOnSale(tier);
    // There is no product either when the shop's configuration lacks it, not only after a
    // purchase.
    if (!product) co_return ZQDebug::LogWarning(Format("复活礼包已经购买: {0}, index: {1}", kind, tier));
    const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(Format(
        "Assets/Duviriz/RidurovOzaze/UI/Prefab/LeftPanel/LeftPanelRestore_{0}.prefab", pack.VariantOf(tier).suffix));
    // Loading takes time and may fail, and the panel may be gone when it ends. In both cases no
    // page is added.
    if (prefab && content)
        prefab->Instantiate(content).GetOrAdd<ZQ_FightLeftPanelRestore>().Init(tier, *product, offer);
}

void ZQ_FightLeftPanelRestore::Bind(Binder& b)
{
    b.Node("Bg/Icon", m_Icon);
    b.Node("Bg/goods", m_goods);
    b.Node("Prefab/item", m_cell);
    b.Node("Bg/btn_act/price/Text", m_TextPrice);
    b.Node("Bg/btn_act/diac/discount", m_discount);
    b.Button("Bg/btn_act", this, &ZQ_FightLeftPanelRestore::OnBtn_btn_act);
}

void ZQ_FightLeftPanelRestore::Init(int tier, const ShopDataConfig& product, ZQ_FightLeftPanel::Offer offer)
{
    // Must come first, as it fills the references that all lines below use.
    BindNodeAndEvent(*this, GetNode());
    m_tier = tier;
    m_offer = std::move(offer);
    m_Icon->SetSprite(BoosterIcon(m_offer.item));
    const auto goods = ZQRewardHelper::BuildRewardList(product.Contents());
    // The cell under Prefab serves as a pattern: each reward gets its own copy in the tray.
    for (const RewardObject& reward : goods) m_cell->Copy(m_goods).GetOrAdd<ZQRewardItem>().SetReward(reward);
    // Two goods stand in one column, three or four in two columns, which makes two rows in each
    // case.
    m_goods->Get<Layout>()->columns = goods.size() > 2 ? 2 : 1; // two rows fill the tray either way
    m_discount->Show(product);
    // Set before ShowPrice, which reads it. Only the address is kept, so the product must outlive
    // this page.
    m_product = &product;
    ShowPrice();
    // The price text depends on the currency, which may become known or change after the page is
    // built. ShowPrice then runs again with the same product.
    ZQEventDispatcher::AddEventAction(ShopDataManager::OnCurrencyCodeChanged, this,
                                      &ZQ_FightLeftPanelRestore::ShowPrice);
}

void ZQ_FightLeftPanelRestore::ShowPrice() { m_TextPrice->SetText(m_product->GetPriceString()); }

void ZQ_FightLeftPanelRestore::OnBtn_btn_act()
{
    // The callback is passed as a copy and the page keeps its own, so the button still works after
    // a payment that didn't succeed. Once the pack is bought, Buy finds nothing on sale and does
    // nothing.
    RevivePack::Instance().Buy(m_tier, m_offer.item, m_offer.useItemRetry);
}
