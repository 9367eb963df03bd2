#pragma once

#include "config/Enum_CD0_GConfig.h"
#include "framework/core/SingleTon.h"
#include "level/engine/tables/LevelType.h"

#include <map>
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

private:
    static std::string GetKey(int world, int kitchen, int level, LevelType levelType);

    std::map<std::string, std::vector<ZQAdBufItem>> UserFightLevelItems;
};
