/*
 * Sells a single or triple package of one booster and stays open for more. Through the
 * LevelHooks::showPropShop hook, a level's request first stores its Level in a shared
 * PurchaseContext and then queues the dialog. OnStart fills the texts, icons and prices once,
 * while the stock is read again on each show, purchase and UpdateMapFloatData event. Buy hands the
 * stored Level to PropShop, so Set_QTR_Param has to run before the first purchase.
 */
#include "level/popups/boosters/ZQ_Popup_ItemBuy.h"

#include "config/CD0_GConfig_Helper.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "level/popups/boosters/BoosterIcon.h"
#include "level/view/effects/ZQ_FightItemBuyAni.h"
#include "player/stores/UserItems.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/CurrencyHooks.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

namespace
{
// Kept outside the dialog, because it is set before the dialog exists. It holds its value until
// the next Set_QTR_Param.
struct PurchaseContext
{
    ZQ_FightManager::Level level;
};

void ShowPropShop(PropShop::Item prop, Action<> bought)
{
    // This comes before Show, since Buy reads the level from the shared context and not from the
    // dialog's data.
    ZQ_Popup_ItemBuy::Set_QTR_Param(TheLevel().CurrentLevel());
    // The hook's callback takes no count, so the lambda drops it. It runs after each purchase,
    // which can be several times while the popup is open.
    ZQ_Popup_ItemBuy::Show(prop, [bought](int) { bought(); }, ZQUIDialogManager::WhenBusy::WaitForTurn);
}
} // namespace

REGISTER_DIALOG(ZQ_Popup_ItemBuy);
PLUG_IN(PropShop) { LevelHooks::showPropShop.Add("PropShop", ShowPropShop); }

Task<std::shared_ptr<ZQ_Popup_ItemBuy>> ZQ_Popup_ItemBuy::Show(PropShop::Item item, Action<int> buyComplete,
                                                               ZQUIDialogManager::WhenBusy whenBusy)
{
    return ZQUIDialogManager::ShowDialog<ZQ_Popup_ItemBuy>({item, std::move(buyComplete)}, whenBusy);
}

void ZQ_Popup_ItemBuy::Set_QTR_Param(const ZQ_FightManager::Level& level)
{
    Singletons::The<PurchaseContext>().level = level;
}

int ZQ_Popup_ItemBuy::CurrencyBarDisplayType() const { return static_cast<int>(CurrencyType::DIAMOND); }

int ZQ_Popup_ItemBuy::CurrencyBarAlignment() const { return static_cast<int>(Corner::MiddleRight); }

void ZQ_Popup_ItemBuy::Bind(Binder& b)
{
    b.Node("Bg/title_bg/Text", m_Title);
    b.Node("Bg/content/content_text", m_content_text);
    b.Node("Bg/content/stock", m_stock);
    b.Node("Bg/content/package1/icon", m_ItemIcon1);
    b.Node("Bg/content/package2/icon", m_ItemIcon2);
    b.Node("Bg/btn_buy/Text", m_TextPrice1);
    b.Node("Bg/btn_buy3/Text", m_TextPrice3);
    b.Node("Bg/btn_buy3/Text1", m_TextPrice3p);
    b.Button("Bg/btn_close", [this] { OnClose(); }, {.quick = true});
    b.Button("Bg/btn_buy", [this] { Buy(PropShop::Package::One); });
    b.Button("Bg/btn_buy3", [this] { Buy(PropShop::Package::Three); });
}

void ZQ_Popup_ItemBuy::OnStart()
{
    // Without a config entry, both texts stay as the prefab has them, and the item can still be
    // bought.
    if (const CD0_GConfig* item = CD0_GConfig_Helper::Instance().GetItem(static_cast<int>(data.item)))
    {
        m_Title->OnSetLanCfgId(item->NameText());
        m_content_text->OnSetLanCfgId(item->DescriptionText());
    }
    m_ItemIcon1->SetSprite(BoosterIcon(data.item));
    m_ItemIcon2->SetSprite(BoosterIcon(data.item, "_icon3"));

    const int single = PropShop::Price(data.item, PropShop::Package::One);
    const int three = PropShop::Price(data.item, PropShop::Package::Three);
    m_TextPrice1->SetText(std::to_string(single));
    m_TextPrice3->SetText(std::to_string(three));
    // What three single packages would cost, to compare with the price of the triple one: at 10
    // for a single, this shows 30.
    m_TextPrice3p->SetText(std::to_string(3 * single));
    ZQEventDispatcher::AddEventAction(GameEvents::UpdateMapFloatData, this,
                                      &ZQ_Popup_ItemBuy::ShowStock); // late purchases
}

void ZQ_Popup_ItemBuy::OnShow()
{
    ZQ47UIDialog::OnShow();
    ShowStock();
}

void ZQ_Popup_ItemBuy::ShowStock()
{
    // The event can also arrive when the dialog is already destroyed, and then the text must not
    // be touched.
    if (!IsDestory()) m_stock->OnSetText(TheItems().GetItemCount(data.item));
}

void ZQ_Popup_ItemBuy::Buy(PropShop::Package package)
{
    // A refused purchase only opens the currency shop: buyComplete isn't called, and the popup
    // stays for another try.
    if (!PropShop::Buy(data.item, package, Singletons::The<PurchaseContext>().level)) return CurrencyHooks::openShop();
    // Package doubles as the count here, so the values of its enumerators matter to the callbacks.
    data.buyComplete(static_cast<int>(package));
    ShowStock();
    // The animation starts with the icon of the package that was bought.
    const Image& icon = package == PropShop::Package::One ? *m_ItemIcon1 : *m_ItemIcon2;
    ZQ_FightItemBuyAni::Create(icon, icon.GetNode(), {});
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::PropCollected);
}
