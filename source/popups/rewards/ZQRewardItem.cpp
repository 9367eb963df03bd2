/*
 * Fills a reward cell with the icon, count text and time flags that suit one reward. SetReward
 * picks an Update method by reward type; that method records type and currency in fields and hands
 * icon and text to Show, which finds the nodes, clears both flags and reveals the rest. Whatever
 * differs from that default, such as a lit flag or a hidden count, has to be set after Show. The
 * recorded fields later decide which sign a new count gets and how the reward flies off when it is
 * collected.
 */
#include "popups/rewards/ZQRewardItem.h"

#include "config/CD0_GConfig.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/core/ZQDebug.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/currency/CurrencyBar.h"
#include "ui/language/TimeSpanText.h"
#include "ui/sprites/ZQResourceLoader.h"

REGISTER_COMPONENT(ZQRewardItem);

namespace
{
constexpr const char* Times = "×";

const Sprite* IconNamed(std::string_view name) { return ZQResourceLoader::Instance().GetSpriteAsync(name); }

// All variants of a booster share one icon.
const Sprite* IconOfProp(Props::Item item)
{
    // FindBooster gives null for an item that is no booster, and the item's own id then names the
    // icon.
    const ZQPropHelper::Booster* booster = ZQPropHelper::FindBooster(item);
    return IconNamed(ItemIconName(static_cast<int>(booster ? booster->base : item)));
}

const Sprite* IconOfCurrency(CurrencyType type)
{
    if (type == CurrencyType::THEW) return IconNamed("unlimited_icon");
    if (type == CurrencyType::DIAMOND) return IconNamed("diamond_icon");
    // Coins land here, and so does any other currency type. Without a currency bar the result is
    // null, and Show then keeps the picture the cell already has.
    const CurrencyBar* bar = CurrencyBar::Instance();
    return bar ? bar->GetLatestWorldCoinIcon() : nullptr;
}

void SetShown(Node* node, bool shown)
{
    if (node) node->SetActive(shown);
}
} // namespace

void ZQRewardItem::Describe(Description<ZQRewardItem>& is) { is.Field("number", &ZQRewardItem::m_numberAlignment); }

void ZQRewardItem::AssignNodes()
{
    constexpr Vec2 IconAboveNumber{100, 100};
    // Created, Show and several setters all call this, but the search and the hiding below run
    // once. A second run would hide a cell that is already filled and could undo SetIconSize.
    if (std::exchange(m_isAssigned, true)) return;
    const Node& node = GetNode();
    Node *icon = node.Child("icon"), *count = node.Child("num");
    if (!count)
    {
        count = node.Find("icon/bg/num");
        // The plate is kept so that HideCountText can hide it too; otherwise an empty plate would
        // stay on the icon.
        if (count) m_countPlate = count->Parent();
    }
    if (icon) m_propsIcon = icon->Get<Image>();
    if (count) m_propsCountText = count->Get<Text>();
    m_infiniteFlag = node.Find("icon/time_flag/infinite");
    m_timelimitFlag = node.Find("icon/time_flag/timelimit");
    SetShown(icon, false);
    SetShown(count, false);
    if (icon && m_numberAlignment == NumberAlignment::Bottom) icon->SetSizeDelta(IconAboveNumber);
}

// ---- what it shows

void ZQRewardItem::Show(const Sprite* icon, const std::string& count)
{
    AssignNodes();
    SetShown(m_infiniteFlag, false);
    SetShown(m_timelimitFlag, false);
    if (m_propsIcon && icon) m_propsIcon->SetSprite(icon);
    if (m_propsCountText) m_propsCountText->SetText(count);
    SetPropsVisiable();
}

void ZQRewardItem::SetReward(const RewardObject& reward, float sizeWidth, float sizeHeight)
{
    m_ItemType = reward.mItemType;
    switch (reward.mItemType)
    {
    case RewardItemType::Prop:
    case RewardItemType::AlbumPack: UpdatePropItem(Props::Item{reward.mRewardID}, reward.mCount); break;
    case RewardItemType::CurrencyItem:
        UpdateCurrencyItem(reward.mType, reward.mCount);
        // A nonzero id on a currency names a world, whose coin replaces the latest world's.
        // UpdateCoinIcon ignores it for energy and diamonds.
        if (reward.mRewardID != 0) UpdateCoinIcon(reward.mRewardID);
        break;
    case RewardItemType::Avatar: UpdateAvatar(reward.mRewardID); break;
    case RewardItemType::GoldenTicket: UpdateGoldenTicketItem(reward.mCount); break;
    case RewardItemType::SeasonPlacementScore: UpdateSeasonPlacementScoreItem(reward.mCount); break;
    // Only the type is recorded here; icon and count stay as they were, because the icon's name
    // has to come from the caller of UpdateDailyTaskScoreItem.
    case RewardItemType::DailyTask:
        ZQDebug::LogWarning("SetRewardAsync: DailyTask 类型需要手动调用 UpdateDailyTaskScoreItem");
    }
    if (sizeWidth != 0 && sizeHeight != 0) SetIconSize(sizeWidth, sizeHeight);
}

void ZQRewardItem::SetReward(const CommomRewardData& reward)
{
    const std::vector<RewardObject> entries = ZQRewardHelper::BuildRewardList(reward);
    if (!entries.empty()) SetReward(entries.front());
}

void ZQRewardItem::UpdatePropItem(Props::Item propsID, int count)
{
    // One unit of this prop is a minute of energy, so its count passes unchanged as minutes and
    // the cell becomes a currency cell.
    if (propsID == Props::Item::UnlimitedEnergyOneMinute) return UpdateCurrencyItem(CurrencyType::THEW, count);
    const bool isUnlimited = ZQPropHelper::IsInfiniteProp(propsID);
    const bool isTimeLimited = ZQPropHelper::IsTimeLimitPropsIds(propsID);
    const bool isPack = ZQPropHelper::IsAlbumPackProp(propsID);
    m_ItemType = isPack ? RewardItemType::AlbumPack : RewardItemType::Prop;
    m_rewardType = CurrencyType::NONE;
    m_propsID = propsID;
    m_isTimePros = isUnlimited || isTimeLimited;

    // The count of a time prop is in seconds, so 5400 reads "1h30m"; three of another prop read
    // "×3".
    Show(IconOfProp(propsID), ZQPropHelper::IsTimeProp(propsID) ? GetTimeString(count) : Times + std::to_string(count));
    SetShown(m_infiniteFlag, isUnlimited);
    SetShown(m_timelimitFlag, isTimeLimited);
    // A single pack shows its picture alone; two show "×2".
    if (isPack && count <= 1) HideCountText();
}

void ZQRewardItem::UpdateCurrencyItem(CurrencyType type, int count, Sign sign)
{
    m_ItemType = RewardItemType::CurrencyItem;
    m_rewardType = type;
    const std::string amount =
        type == CurrencyType::THEW ? TimeSpanText::OfMinutes(count, TimeSpanText::Hours::Whole) : std::to_string(count);
    Show(IconOfCurrency(type), sign == Sign::With ? Times + amount : amount);
}

void ZQRewardItem::UpdateGoldenTicketItem(int count)
{
    m_ItemType = RewardItemType::GoldenTicket;
    UpdateSpriteItem(IconNamed("gold_icon"), count);
}

void ZQRewardItem::UpdateSeasonPlacementScoreItem(int count)
{
    m_ItemType = RewardItemType::SeasonPlacementScore;
    UpdateSpriteItem(IconNamed("placement_icon"), count);
}

void ZQRewardItem::UpdateDailyTaskScoreItem(std::string_view spriteName, int count)
{
    m_ItemType = RewardItemType::DailyTask;
    UpdateSpriteItem(IconNamed(spriteName), count);
}

void ZQRewardItem::UpdateAvatar(int avatarId)
{
    m_ItemType = RewardItemType::Avatar;
    m_rewardType = CurrencyType::NONE;
    m_avatarId = avatarId;
    Show(ZQResourceLoader::Instance().GetAvatarSprite(avatarId), "");
    HideCountText();
}

// Sets no item type, so the methods above do that first; a direct call keeps the former type and
// thus its flight.
void ZQRewardItem::UpdateSpriteItem(const Sprite* sprite, int count)
{
    m_rewardType = CurrencyType::NONE;
    Show(sprite, std::to_string(count));
}

void ZQRewardItem::UpdateItemCount(int count)
{
    AssignNodes();
    if (m_propsCountText) m_propsCountText->SetText((IsPropsReward() ? Times : "") + std::to_string(count));
}

void ZQRewardItem::UpdateCoinIcon(int worldId)
{
    if (m_rewardType != CurrencyType::COIN || !m_propsIcon) return;
    if (const CurrencyBar* bar = CurrencyBar::Instance()) m_propsIcon->SetSprite(bar->GetWorldCoinIcon(worldId));
}

void ZQRewardItem::SetIconSize(float width, float height)
{
    AssignNodes();
    if (m_propsIcon) m_propsIcon->GetNode().SetSizeDelta({width, height});
}

void ZQRewardItem::SetPropsVisiable()
{
    AssignNodes();
    if (m_propsIcon) m_propsIcon->GetNode().SetActive(true);
    if (m_propsCountText) m_propsCountText->GetNode().SetActive(true);
    SetShown(m_countPlate, true);
}

void ZQRewardItem::HideCountText()
{
    AssignNodes();
    if (m_propsCountText) m_propsCountText->GetNode().SetActive(false);
    SetShown(m_countPlate, false);
}

std::string ZQRewardItem::GetTimeString(std::int64_t seconds)
{
    constexpr std::int64_t Day = ZQTimeSystem::SecondsPerDay, Hour = ZQTimeSystem::SecondsPerHour,
                           Minute = ZQTimeSystem::SecondsPerMinute;
    // The shorter units are dropped from a day on: 90061 seconds give "1d 1h", and exactly a day
    // gives "1d 0h".
    if (seconds >= Day) return Format("{0}d {1}h", seconds / Day, seconds % Day / Hour);
    std::string text;
    // Units that are zero are left out: 3605 gives "1h5s", and 0 gives an empty text.
    for (const auto& [count, unit] :
         {std::pair{seconds / Hour, 'h'}, {seconds % Hour / Minute, 'm'}, {seconds % Minute, 's'}})
        if (count > 0) text += std::to_string(count) + unit;
    return text;
}
