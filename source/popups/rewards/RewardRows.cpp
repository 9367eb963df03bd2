/*
 * Lays out reward items in rows that share one scale, pops them up in turn and hands them all to
 * the flight towards the currency bar. Fill builds the rows and remembers the items; Show and
 * Collect then work on that list, so Collect needs a fill before it. FitRows runs at the end of a
 * fill and again whenever the node is resized.
 */
#include "popups/rewards/RewardRows.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Layout.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/RewardFlights.h"
#include "popups/rewards/ZQRewardItem.h"
#include "presentation/input/GlobalEventInterrupter.h"

#include <algorithm>

REGISTER_COMPONENT(RewardRows);

void RewardRows::Describe(Description<RewardRows>& is)
{
    is.Field("item", &RewardRows::m_rewardPrefabObject);
    is.Field("row", &RewardRows::m_rowItemPrefab);
    is.Field("largest-scale", &RewardRows::m_largestScale);
}

void RewardRows::Fill(const std::vector<RewardObject>& rewards, int itemPerRow)
{
    if (!m_rewardPrefabObject || !m_rowItemPrefab || rewards.empty()) return;
    for (int i = 0; i < std::ssize(rewards); i++)
    {
        // With four per row and six rewards, i = 0 and i = 4 start "row0" and "row1". The newest
        // row is the last child, which is where AddItem puts the item. itemPerRow must not be
        // zero.
        if (i % itemPerRow == 0)
            m_rowItemPrefab->Instantiate(&GetNode()).SetName("row" + std::to_string(i / itemPerRow));
        AddItem(rewards[i], *GetNode().Children().back());
    }
    for (Node* row : GetNode().Children())
    {
        Layout& layout = row->GetOrAdd<Layout>();
        // Has to happen before the layout is switched off, or the items would never get their
        // places.
        layout.Rebuild();
        layout.SetEnabled(false); // the items keep their places when others leave
    }
    FitRows();
}

Task<> RewardRows::Show(std::vector<RewardObject> rewards, int itemPerRow)
{
    constexpr float LongestStep = 0.09f, SecondsForAll = 0.5f;
    Fill(rewards, itemPerRow);
    for (const Ref<ZQRewardItem>& item : m_rewardItems) item->GetNode().GetOrAdd<Animator>().Play("waiting");
    // Five rewards take the full 0.09 s each, twelve about 0.042 s, so the whole series stays
    // within half a second.
    const float step = std::min(LongestStep, SecondsForAll / static_cast<float>(rewards.size()));
    for (const Ref<ZQRewardItem>& item : m_rewardItems)
    {
        item->GetNode().GetOrAdd<Animator>().Play("pop");
        co_await Seconds(step);
    }
}

void RewardRows::AddItem(const RewardObject& reward, Node& row)
{
    constexpr float AvatarSize = 140;
    Node& node = m_rewardPrefabObject->Instantiate(&row);
    ZQRewardItem& item = node.GetOrAdd<ZQRewardItem>();
    item.SetReward(reward);
    if (reward.mItemType == RewardItemType::Avatar) item.SetIconSize(AvatarSize, AvatarSize);
    m_rewardItems.emplace_back(&item);
}

void RewardRows::FitRows()
{
    const std::vector<Node*>& rows = GetNode().Children();
    if (rows.empty()) return;
    const Vec2 room = GetNode().Size(), fullRow = rows.front()->Size();
    const auto count = static_cast<float>(rows.size());
    // The first row is the widest, so it stands for all. With room for 600 x 300, three rows of
    // 500 x 150 and a largest scale of 1, the height decides: 300 / 450 = 0.67. The rows then sit
    // at y = 100, 0 and -100, centred on the node.
    const float scale = std::min({m_largestScale, room.x / fullRow.x, room.y / (count * fullRow.y)});
    float y = (count - 1) / 2 * fullRow.y * scale;
    for (Node* row : rows)
    {
        row->SetScale(scale);
        row->SetAt({0, y});
        y -= fullRow.y * scale;
    }
}

Task<> RewardRows::Collect()
{
    const InputBlock block; // some views unveil what lies below
    co_await RewardFlights::Begin(m_rewardItems, std::make_unique<CurrencyFreeze>());
}
