/*
 * Adds up the lines of a redeem code in a CodeGift, without granting anything. Add cuts a line
 * into entries, AddEntry reads each by the line's type, and AddProduct puts a product's contents
 * into the same totals. An entry that is refused sets hasFaults and is logged, while the other
 * entries of its line still count.
 */
#include "shop/purchases/CodeGift.h"

#include "engine/base/Format.h"
#include "engine/base/ReadWhole.h"
#include "engine/scene/FieldValue.h"
#include "framework/core/ZQDebug.h"
#include "framework/math/ZQMath.h"
#include "map/progress/MapDataManager.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/ProductFamily.h"

namespace
{
// "3_500" is {3, 500}. Empty if a part is no number, or below 0.
std::vector<int> NumbersIn(std::string_view entry)
{
    std::vector<int> numbers;
    // The new slot is filled by ReadWhole. One bad part discards the whole list: "3_x" gives an
    // empty one, which the size checks in AddEntry refuse.
    for (const std::string_view part : SplitList(entry, '_'))
        if (!ReadWhole(part, numbers.emplace_back()) || numbers.back() < 0) return {};
    return numbers;
}

// The 64-bit amount makes the sum 64-bit too, so 2,000,000,000 + 2,000,000,000 doesn't overflow
// before Saturate gets it.
void Increase(int& total, std::int64_t amount) { total = ZQMath::Saturate(total + amount); }

// A world whose asset pack isn't there yet may have any level.
bool MayExist(const LevelPlace& place)
{
    MapDataManager& map = MapDataManager::Instance();
    const MapWorldConfig* world = map.GetWorldCfg(place.world);
    // The pointer is returned as a bool: an unknown world gives false, a known one without its
    // pack gives true.
    if (!world || !world->IsPackReady()) return world;
    map.GetMapWorldInfo(place.world); // loads its levels at once
    const MapKitchenConfig* kitchen = world->GetKitchenCfg(place.kitchen);
    return kitchen && kitchen->IsKitchenOpened() && kitchen->LevelDictionary().contains(place.level);
}
} // namespace

void CodeGift::Add(const ZQCDKeyManager::CDItem& line)
{
    using enum ZQCDKeyManager::CDItemType;
    // Empty data isn't split, so it remains one empty entry and is reported as a fault.
    const bool isList = !line.data.empty() && (line.ItemType() == Props || line.ItemType() == Avatar);
    for (const std::string_view entry : isList ? SplitList(line.data, ',') : std::vector<std::string_view>{line.data})
    {
        if (!entry.empty() && AddEntry(line.ItemType(), entry)) continue;
        hasFaults = true;
        ZQDebug::LogError(Format("兑换码数据配置错误,type={0},data={1}", line.type, line.data));
    }
}

bool CodeGift::AddEntry(ZQCDKeyManager::CDItemType type, std::string_view entry)
{
    using Type = ZQCDKeyManager::CDItemType;
    const std::vector<int> numbers = NumbersIn(entry);
    switch (type)
    {
    case Type::Product: return AddProduct(entry);
    case Type::Props:
        if (numbers.size() != 2) return false;
        // "3_500" adds 500 of item 3. A count of 0 is well-formed and adds nothing.
        if (numbers[1] > 0) goods.PropsDictionary.Add(static_cast<Props::Item>(numbers[0]), numbers[1]);
        break;
    case Type::Diamod:
        if (numbers.size() != 1) return false;
        Increase(goods.diamond, numbers[0]);
        break;
    case Type::Coin: // whichever world it names, coins go to the latest one, like those of any reward
        if (numbers.size() < 2) return false;
        Increase(goods.coin, numbers[1]);
        break;
    case Type::Progress:
    {
        if (numbers.size() < 3) return false;
        // The fourth number is optional, so "1_2_3" reads like "1_2_3_0".
        const LevelPlace place{numbers[0], numbers[1], numbers[2], numbers.size() > 3 ? numbers[3] : 0};
        if (!MayExist(place)) return false;
        // Progress isn't summed: a later line replaces an earlier one.
        progress = place;
        break;
    }
    case Type::Avatar:
        if (numbers.size() != 1) return false;
        goods.AvatarIds.push_back(numbers[0]);
        break;
    }
    return true; // also for a type that this version doesn't know
}

// Without its avatars and season score.
bool CodeGift::AddProduct(std::string_view id)
{
    const ShopDataConfig* named = ShopDataManager::Instance().GetProductByProductID(id);
    // Null for an unknown id, and also when the family can't deliver the product now. Both are
    // refused before any total has changed.
    const ShopDataConfig* product = named ? ProductFamilies::VariantOf(*named) : nullptr;
    if (!product) return false;
    // With isCDKey the props come from the row itself and not from OrderedProps, which belong to a
    // purchase.
    const CommomRewardData contents = ProductFamilies::ContentsOf(*product, {.isCDKey = true});
    Increase(goods.diamond, contents.diamond);
    Increase(goods.coin, contents.coin);
    for (const auto& [item, count] : contents.PropsDictionary) goods.PropsDictionary.Add(item, count);
    products.push_back(product);
    return true;
}
