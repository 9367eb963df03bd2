/*
 * Defines the five offers and how they are paid for. Two constexpr builders hold what the offers
 * of a family share, so Angry, Burnt and Trashed differ only in lesson and reason text. Pay
 * prefers an owned item to diamonds, and only a diamond payment raises the level's condition
 * count, on which the next price depends.
 */
#include "level/popups/continue/ContinueKind.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD2_1_Guide_gt.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserItems.h"

namespace
{
using Item = Enum_CD0_GConfig_data;
using Lesson = Enum_CD2_1_Guide_gt;
using Statistic = Enum_CD19_Statistics_event_description;

constexpr ContinueKind SecondChance(Lesson lesson, int reasonText)
{
    return {.item = Item::SecondChance,
            .prices = {50, 80, 120},
            .ad = {AdPosition::LoseRevive, Item::SecondChance, Statistic::ContinueVideoButtonShown,
                   Statistic::ContinueVideoButtonClicked},
            .lesson = lesson,
            .reasonText = reasonText,
            .questionText = 9301044};
}

constexpr ContinueKind Extension(Item item, Lesson lesson, int reasonText, int questionText)
{
    return {.item = item,
            .prices = {80, 100, 150},
            .ad = {AdPosition::LoseExtraTimeCustomers, item, Statistic::ContinueVideoButtonShown,
                   Statistic::LoseExtraPropVideoButtonClicked},
            .lesson = lesson,
            .reasonText = reasonText,
            .questionText = questionText};
}
} // namespace

const ContinueKind ContinueKind::Angry = SecondChance(Lesson::AngrySecondChance, 9402800);
const ContinueKind ContinueKind::Burnt = SecondChance(Lesson::BurnSecondChance, 9402801);
const ContinueKind ContinueKind::Trashed = SecondChance(Lesson::TrashSecondChance, 9402802);
const ContinueKind ContinueKind::Guests =
    Extension(Item::ThreeCustomers, Lesson::ThreeCustomersIntro, 9402803, 9301043);
const ContinueKind ContinueKind::Time = Extension(Item::ThirtySeconds, Lesson::ThirtySecondsIntro, 9402804, 9301042);

int ContinueKind::Owned() const { return TheItems().GetItemCount(item); }

int ContinueKind::GetPrice() const
{
    // The last price holds for all later continues: {50, 80, 120} gives 50 at a count of 0, 80 at
    // 1, and 120 from 2 on. The count is shared by the kinds, so after a second chance for 50, an
    // extension costs 100 and not 80.
    return prices[std::min<std::size_t>(TheLevel().ConditionCount(), prices.size() - 1)];
}

std::optional<int> ContinueKind::Pay() const
{
    if (Owned() > 0)
    {
        // An item leaves the count alone, so the next price stays the same.
        TheItems().AddItemCount(item, -1);
        return 0;
    }
    const int price = GetPrice();
    // A failed charge returns before the count goes up, so trying again costs no more.
    if (!RewardClaim::Charge({.diamond = price})) return std::nullopt;
    TheLevel().SetConditionCount(TheLevel().ConditionCount() + 1);
    return price;
}
