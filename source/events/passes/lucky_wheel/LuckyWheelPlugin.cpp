#include "config/AddressableAssetManager.h"
#include "events/passes/lucky_wheel/LuckWheelDialog.h"
#include "shop/page/ShopHooks.h"
#include "shop/products/ProductHooks.h"

PLUG_IN(LuckyWheel)
{
    AddToCatalogue<WheelRewardConfig>();
    ProductHooks::freeOffers.Add("LuckyWheel", [] { return LuckWheelDataManager::Instance().LuckyWheelAvailable(); });
    ShopHooks::isWheelSpinFree.Add("LuckyWheel",
                                   [] { return LuckWheelDataManager::Instance().IsFreeChanceAvailable(); });
    ShopHooks::showLuckyWheel.Add("LuckyWheel", [](Action<> closed) { LuckWheelDialog::Show(closed); });
}
