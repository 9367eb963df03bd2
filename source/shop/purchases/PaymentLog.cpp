// ZQIAPManager's payment log: what the player had around each payment, for the support desk of the Android stores in China.

#include "config/CD0_GConfig_Helper.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "config/ZQGameConfigManager.h"
#include "engine/base/Format.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserWallet.h"
#include "services/InAppBillingManager.h"
#include "shop/purchases/ZQIAPManager.h"

namespace
{
// Methods that build a longer text ask this first, though LogPaymentInfo asks it again.
bool KeepsPaymentLog() { return ZQGameConfigManager::Instance().IsAndroidCN(); }

// World, kitchen, level and stars, such as "1_2_3_0".
std::string CurrentLevelString()
{
    const LevelPlace latest = PlayerHooks::latestLevel();
    return Format("{0}_{1}_{2}_{3}", latest.world, latest.kitchen, latest.level, latest.stars);
}
} // namespace

void ZQIAPManager::LogPaymentInfo(ProductLogType type, const std::string& productId, const std::string& text)
{
    // The check here covers callers that don't ask beforehand, such as LogUserEnterMap.
    if (KeepsPaymentLog()) JavaIAPInstance().logProductInfo(static_cast<int>(type), productId, text);
}

void ZQIAPManager::LogUserEnterMap()
{
    LogPaymentInfo(ProductLogType::TypeOther, "", "用户进入地图,当前关卡:" + CurrentLevelString());
}

void ZQIAPManager::LogPropUse(Enum_CD0_GConfig_data propType, int beforeUse, int afterUse)
{
    // Returning early spares the level lookup and the formatting each time a prop is used.
    if (!KeepsPaymentLog()) return;
    // The amount used is worked out from the two counts: 5 before and 3 after are logged as 2.
    LogPaymentInfo(ProductLogType::TypeOther, "",
                   Format("类型:道具_{0},消耗前:{1},消耗数量:{2},消耗后:{3},当前关卡:{4}", NameOf(propType), beforeUse,
                          beforeUse - afterUse, afterUse, CurrentLevelString()));
}

void ZQIAPManager::LogDiamondUse(int beforeUse, int afterUse)
{
    if (!KeepsPaymentLog()) return;
    // A fall from 100 to 70 diamonds is logged as 30 used.
    LogPaymentInfo(ProductLogType::TypeOther, "",
                   Format("类型:钻石,消耗前:{0},消耗数量:{1},消耗后:{2},当前关卡:{3}", beforeUse, beforeUse - afterUse,
                          afterUse, CurrentLevelString()));
}

std::string ZQIAPManager::GetIapLogData()
{
    // This asks for a Chinese Android store, a different test from KeepsPaymentLog. Elsewhere the
    // caller gets an empty text.
    if (!ZQGameConfigManager::Instance().IsChineseAndroidStore()) return "";
    const int diamonds = TheWallet().Diamonds();
    std::string text = Format("当前关卡:{0}Diamond:{1}", CurrentLevelString(), diamonds);
    // Each owned prop is appended as a comma, its name, a colon and its count.
    for (const CD0_Item& item : CD0_GConfig_Helper::Instance().GetUserOwendPropsList())
        text += Format(",{0}:{1}", NameOf(static_cast<Enum_CD0_GConfig_data>(item.id)), item.Count());
    return text;
}
