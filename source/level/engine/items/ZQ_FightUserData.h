#pragma once

#include "config/Ids.h"
#include "framework/core/SingleTon.h"
#include "level/engine/tables/LevelType.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

// A timed booster that the player has won by watching an ad.
struct ZQAdBufItem
{
    Enum_CD0_GConfig_data item{};
    int secods = 0;
};

// The timed boosters won for each level. They wait for that level's next run, and aren't saved.
class ZQ_FightUserData final : public SingleTon<ZQ_FightUserData>
{
public:
    using Item = Enum_CD0_GConfig_data;
    static constexpr int AdBufSeconds = 30;

    void AddUserFightLevelItem(LevelType lt, int world, int kitchen, int level, Item itemid, int seconds);
    std::vector<ZQAdBufItem> GetUserFightLevelItems(LevelType lt, int world, int kitchen, int level) const;
    std::vector<Item> GetUserFightLevelBufItems(LevelType lt, int world, int kitchen, int level) const;
    void ClearUserFightLevelBufItems(LevelType lt, int world, int kitchen, int level);

    // ---- the offer of an ad, which brings one of the three timed boosters that the level hasn't got

    struct BuffLevel
    {
        LevelType type = LevelType::Main;
        int world = 0, kitchen = 0, level = 0;
        bool isBlue = false;      // the timed boosters that the player holds join only such a level
        std::vector<Item> picked; // a timed booster of such a kind would add nothing
    };
    std::vector<Item> GetLevelBufItems(const BuffLevel& level) const; // all timed ones that the player has for it
    bool CanShowBufItemAdButton(const BuffLevel& level) const { return !MissingBuffs(level).empty(); }
    std::optional<Item> GrantRandomItem(BuffLevel level); // none when there is nothing left to get

private:
    static bool IsPicked(Item buff, const BuffLevel& level);
    std::vector<Item> MissingBuffs(const BuffLevel& level) const;
    static std::string GetKey(int world, int kitchen, int level, LevelType levelType);

    std::map<std::string, std::vector<ZQAdBufItem>> UserFightLevelItems;
};
