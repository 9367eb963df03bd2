/*
 * Turns a reward into items, places them in a grid and waits until they have all destroyed
 * themselves. The items animate on their own, and the helper only polls its references to them.
 */
#include "popups/currency/floating/ZQFloatAnimationHelper.h"

#include "engine/assets/Assets.h"
#include "engine/scene/Template.h"
#include "popups/currency/floating/ZQFloatAnimationItem.h"

namespace
{
std::vector<Ref<ZQFloatAnimationItem>> CreateItems(const Template& prefab, Node& parent, const CommomRewardData& reward)
{
    std::vector<Ref<ZQFloatAnimationItem>> items;
    const auto add = [&]() -> ZQFloatAnimationItem& {
        return *items.emplace_back(&prefab.Instantiate(&parent).GetOrAdd<ZQFloatAnimationItem>());
    };
    // The order of these lines is the order in the grid. Amounts of zero or less get no item,
    // while avatars and props are added unchecked.
    if (reward.coin > 0) add().UpdateCurrencyItem(CurrencyType::COIN, reward.coin);
    if (reward.diamond > 0) add().UpdateCurrencyItem(CurrencyType::DIAMOND, reward.diamond);
    if (reward.goldenTicketScore > 0) add().UpdateGoldenTicketItem(reward.goldenTicketScore);
    for (const int avatar : reward.AvatarIds) add().UpdateAvatar(avatar);
    for (const auto& [prop, count] : reward.PropsDictionary) add().UpdatePropsItem(prop, count);
    return items;
}

// Two columns that grow downwards. A single item stands between them.
Vec2 PlaceInGrid(std::size_t index, std::size_t count, Vec2 itemSize)
{
    // With three items of 100 by 100, index 2 is in column 0, row 1, at (0, -110). A single one
    // stands at (50, 0).
    constexpr float Gap = 10;
    if (count == 1) return {itemSize.x / 2, 0};
    const std::size_t column = index % 2, row = index / 2;
    return {(itemSize.x + Gap) * static_cast<float>(column), -(itemSize.y + Gap) * static_cast<float>(row)};
}
} // namespace

Task<> ZQFloatAnimationHelper::ShowFloatAnimation(Ref<Node> parent, Vec2 itemSize, RewardReceipt receipt)
{
    const auto prefab = Assets::LoadTemplate(ZQFloatAnimationItem::Prefab);
    if (!prefab || !parent) co_return;
    const auto items = CreateItems(*prefab, *parent, receipt.Reward());
    for (std::size_t i = 0; i < items.size(); i++)
    {
        items[i]->SetItemSize(itemSize);
        items[i]->GetNode().SetAt(PlaceInGrid(i, items.size(), itemSize));
        // Must come last, since the animation computes its scales and its end position from the
        // values set above.
        items[i]->FloatAway();
    }
    // Items that are already gone are passed without waiting, so this takes as long as the
    // slowest.
    for (const Ref<ZQFloatAnimationItem>& item : items)
        while (item) co_await NextFrame();
}
