/*
 * Ties the piggy bank to the map, the win popup, the schedule and the shop. A won level deposits
 * through the award hook, and the schedule's step empties a bank whose time is up. In the shop,
 * the start of a payment keeps the content, DiamondsInBank names the sum to pay, and EmptyBank
 * ends the purchase, so the sum has to be read before that. The map icon holds no state and reads
 * the bank anew at each update.
 */
#include "engine/ui/Text.h"
#include "map/floats/FloatItem.h"
#include "offers/piggy_bank/PiggyBankDialog.h"
#include "offers/piggy_bank/PiggyBankManager.h"
#include "offers/piggy_bank/ZQ_WinPiggy.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "shop/purchases/ProductFamily.h"

// The icon at the map's edge, with what the bank holds.
class PiggyBankFloatItem final : public FloatItem
{
public:
    void Bind(Binder& b) override
    {
        FloatItem::Bind(b);
        b.Node("bg/pop", m_tipsPop);
        b.Node("bg/pop/content", m_diamondNumContainer);
        b.Node("bg/pop/content/Text", m_diamondNumText);
        b.Node("bg/pop/full", m_fullContainer);
    }
    void UpdateItem(PopupDataConfig& config) override
    {
        FloatItem::UpdateItem(config);
        const int stored = PiggyBankManager::GetCurrentStorageDiamond();
        const bool isFull = PiggyBankManager::IsPiggyBankFull();
        // The count and the full mark both lie under this bubble, so an empty bank shows neither.
        m_tipsPop->SetActive(stored > 0);
        m_diamondNumContainer->SetActive(!isFull);
        m_diamondNumText->SetText(std::to_string(stored));
        m_fullContainer->SetActive(isFull);
    }

private:
    Ref<Node> m_tipsPop, m_diamondNumContainer, m_fullContainer;
    Ref<Text> m_diamondNumText;
};
REGISTER_COMPONENT(PiggyBankFloatItem);

namespace
{
// A restored bank and a redeemed one are full, since what the player's own holds isn't meant.
int DiamondsInBank(const ShopDataConfig& product, const PayOrigin& origin)
{
    // The tier comes from the product, not from the player's present one, so an old purchase gives
    // the size it was sold with. An unknown product gives an empty tier, and so 0 diamonds.
    if (origin.isRestore || origin.isCDKey)
        return PiggyBankManager::GetTierConfigByProductID(product.product_id_internal).MaxCapacity;
    return PiggyBankManager::DiamondsToPay(product);
}

void EmptyBank(const ShopDataConfig&, const PayOrigin&) { PiggyBankManager::Instance().EndPurchase(); }
} // namespace

PLUG_IN(PiggyBank)
{
    AddPopupPolicy<ZQPiggyBankPopupPolicy>();
    // Nothing here waits, so the step reports its end in the same call.
    ActivityStatusManager::steps.Add("PiggyBank", {.run = [](const Action<>& complete) {
                                         PiggyBankManager::EmptyExpired();
                                         complete();
                                     }});
    WinHooks::awards.Add("PiggyBank", ZQ_WinPiggy::DepositForWin);
    ProductFamilies::all.Add("PiggyBank",
                             {.idText = "com.velkomarun.piggybank",
                              .onPurchaseStarted = [](const ShopDataConfig&) { PiggyBankManager::KeepForPurchase(); },
                              .diamonds = DiamondsInBank,
                              .afterListeners = EmptyBank});
}
