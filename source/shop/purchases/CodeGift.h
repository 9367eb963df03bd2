#pragma once

#include "player/LevelPlace.h"
#include "player/rewards/CommomRewardData.h"
#include "shop/purchases/ZQCDKeyManager.h"

#include <optional>

// The sum of a redeem code's lines. Nothing of it is granted yet.
struct CodeGift
{
    CommomRewardData goods;
    std::vector<const ShopDataConfig*> products; // to be marked bought; `goods` has their contents
    std::optional<LevelPlace> progress;
    bool hasFaults = false;

    // What is malformed, or names what doesn't exist, is logged and adds nothing.
    void Add(const ZQCDKeyManager::CDItem& line);
    bool HasGoods() const { return goods != CommomRewardData{} || !products.empty(); }

private:
    bool AddEntry(ZQCDKeyManager::CDItemType type, std::string_view entry);
    bool AddProduct(std::string_view id);
};
