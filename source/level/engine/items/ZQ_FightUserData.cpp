/*
 * Stores the boosters won through ads under a text key for each level, and works out which timed
 * boosters that level could still gain. GrantRandomItem draws from the missing ones and stores the
 * result, which from then on counts as taken, so repeated grants bring different boosters until
 * none is left. Entries stay until ClearUserFightLevelBufItems is called for their level.
 */
#include "level/engine/items/ZQ_FightUserData.h"

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/stores/UserItems.h"

// Only the star-chef show has levels of its own; all other kinds share those of their kitchen.
std::string ZQ_FightUserData::GetKey(int world, int kitchen, int level, LevelType levelType)
{
    // World 2, kitchen 3 and level 14 give "2_3_14"; the longer pattern adds the number of the
    // level type. The underscores keep 1, 12 and 11, 2 apart.
    const char* pattern = levelType == LevelType::StarChefShow ? "{0}_{1}_{2}_{3}" : "{0}_{1}_{2}";
    return Format(pattern, world, kitchen, level, static_cast<int>(levelType));
}

void ZQ_FightUserData::AddUserFightLevelItem(LevelType lt, int world, int kitchen, int level, Item itemid, int seconds)
{
    UserFightLevelItems[GetKey(world, kitchen, level, lt)].push_back({itemid, seconds});
}

std::vector<ZQAdBufItem> ZQ_FightUserData::GetUserFightLevelItems(LevelType lt, int world, int kitchen, int level) const
{
    const auto found = UserFightLevelItems.find(GetKey(world, kitchen, level, lt));
    // Looks the key up with find, so that asking about a level without boosters creates no entry.
    return found == UserFightLevelItems.end() ? std::vector<ZQAdBufItem>{} : found->second;
}

auto ZQ_FightUserData::GetUserFightLevelBufItems(LevelType lt, int world, int kitchen, int level) const
    -> std::vector<Item>
{
    std::vector<Item> items;
    for (const ZQAdBufItem& buff : GetUserFightLevelItems(lt, world, kitchen, level)) items.push_back(buff.item);
    return items;
}

void ZQ_FightUserData::ClearUserFightLevelBufItems(LevelType lt, int world, int kitchen, int level)
{
    UserFightLevelItems.erase(GetKey(world, kitchen, level, lt));
}

bool ZQ_FightUserData::IsPicked(Item buff, const BuffLevel& level)
{
    // Only `buff` is converted to its counted form, so `picked` has to contain counted forms to
    // match.
    return std::ranges::count(level.picked, UserItems::GetRealItemEnum(buff)) > 0;
}

auto ZQ_FightUserData::GetLevelBufItems(const BuffLevel& level) const -> std::vector<Item>
{
    std::vector<Item> items = level.isBlue ? TheItems().GetItemBufList() : std::vector<Item>();
    // A booster that is both held and won is listed once.
    for (const Item buff : GetUserFightLevelBufItems(level.type, level.world, level.kitchen, level.level))
        if (!std::ranges::count(items, buff)) items.push_back(buff);
    return items;
}

// One whose booster is unlimited or picked would add nothing.
auto ZQ_FightUserData::MissingBuffs(const BuffLevel& level) const -> std::vector<Item>
{
    const std::vector<Item> taken = GetLevelBufItems(level);
    std::vector<Item> missing;
    for (const Item buff : ZQPropHelper::TimeLimitPropsIds)
        if (!std::ranges::count(taken, buff) && !IsPicked(buff, level) &&
            !TheItems().HaveItemUnlimited(buff, UserItems::For::Screen))
            missing.push_back(buff);
    return missing;
}

auto ZQ_FightUserData::GrantRandomItem(BuffLevel level) -> std::optional<Item>
{
    // An ad may pay late. It brings something all the same, whatever the player has picked meanwhile.
    if (!CanShowBufItemAdButton(level)) level.picked.clear();
    // Can still be empty after the picks were cleared, if the rest are held, won or unlimited.
    // `level` is a copy, so the caller's picks are unchanged.
    const std::vector<Item> missing = MissingBuffs(level);
    const Item* drawn = Random::rules.Item(missing);
    if (!drawn) return std::nullopt;
    AddUserFightLevelItem(level.type, level.world, level.kitchen, level.level, *drawn, AdBufSeconds);
    return *drawn;
}
