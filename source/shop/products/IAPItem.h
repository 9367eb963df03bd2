#pragma once

#include "engine/scene/ComponentClass.h"

#include <string>

struct PopupDataConfig;
struct ShopDataConfig;

// Names the product that a part of a template sells, by its row's id or by its product id:
//     <node name="gift_left" IAPItem.productID="com.velkomarun.starterpack.499"/>
class IAPItem : public Component
{
public:
    static void Describe(Description<IAPItem>& is);

    int configID = 0;
    std::string productID;

    // Null for an unknown product. The first call of either completes the two ids.
    const ShopDataConfig* GetShopDataConfig();

    // asleep
    PopupDataConfig* GetRefPopupDataConfig();

private:
    const ShopDataConfig* m_shopDataConfig = nullptr;
    bool m_needParseData = true;
};
