#include "config/AddressableAssetManager.h"
#include "shop/products/ShopDataConfig.h"

PLUG_IN(Products) { AddToCatalogue<ShopDataConfig>(); }
