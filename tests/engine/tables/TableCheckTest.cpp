/*
 * Runs the table checker on the game's own tables, which must have no faults, and then on tables
 * with one mistake each, whose message must match word for word. A case writes its table, checks
 * them all and looks only at the lines it is about, since a replaced table can upset others that
 * refer to its former rows.
 */
#include "AssetsTest.h"

#include "engine/tables/TableCheck.h"

using TableCheckTest = AssetsTest;

TEST_F(TableCheckTest, TheGamesTablesAreSound)
{
    // Adds a failure for each fault, so one run shows them all.
    for (const std::string& fault : CheckTables()) ADD_FAILURE() << fault;
}

TEST_F(TableCheckTest, ANewItemIsARowWithAnIcon)
{
    // This row is what makes 109205 an item. The second table then uses it as a prize, and would
    // be named below as well if the row weren't enough.
    WriteTable("CD0_GConfig", R"({"id":1,"k":119101,"p1":"109205","p2":"9110001","p3":"9110012"})");
    WriteTable("TreasureQuestConfig", R"({"id":1,"props":"109205_2"})");
    const std::string fault =
        "Assets/Duviriz/CD/Assets/CD0_GConfig.asset:2: p1 is \"109205\", wanted an item whose icon ";
    Story faults = CheckTables();
    // The written tables hold a single row and may cause other faults, which don't concern the new
    // item.
    std::erase_if(faults, [](const std::string& line) { return line.find("109205") == line.npos; });
    EXPECT_EQ(faults, Story{fault + "is in the list of ZQResourceLoader.prefab"});
}

TEST_F(TableCheckTest, AWrongRowIsNamed)
{
    struct Case
    {
        // The fault is what follows the file name and its colon. It starts with a line number, and
        // as rows begin on the second line, the first row is 2. A fault of the whole table has no
        // number, hence the space in the last case.
        std::string table, rows, fault;
    };
    const Case cases[] = {
        {"AlbumCardConfig", R"({"id":1,"setId":7,"cardLevel":5})", "2: setId is 7, wanted a row of AlbumSetConfig"},
        {"TreasureQuestConfig", "{\"id\":1},\n{\"id\":2,\"boardSize\":13}",
         "3: boardSize is 13, wanted a number from 0 to 12"},
        {"TreasureQuestConfig", "{\"id\":1},\n{\"id\":1}", "3: id is 1, wanted one that no other row has"},
        {"TreasureQuestConfig", R"({"id":"1"})", R"(2: id is "1", wanted a whole number)"},
        {"TreasureQuestConfig", R"({"id":3000000000})", "2: id is 3000000000, wanted a whole number"},
        {"TreasureQuestConfig", R"({"id":1,"gems":"a"})", "2: there is no column gems"},
        {"TreasureQuestConfig", R"({"id":1,"boardSize":3,"gem_list":"cross5,3x1"})",
         R"(2: gem_list is "cross5,3x1", wanted gem shapes that fit the board beside the phase's small rewards, as )"
         "2x2_A,1x3"},
        {"TreasureQuestConfig", R"({"id":1005,"boardSize":3,"gem_list":"cross5"})",
         R"(2: gem_list is "cross5", wanted gem shapes that fit the board beside the phase's small rewards, as )"
         "2x2_A,1x3"},
        {"TreasureQuestConfig", R"({"id":1,"coin_string":"many"})",
         R"(2: coin_string is "many", wanted something like 100)"},
        {"TreasureQuestConfig", R"({"id":1,"props":"109101_2,7"})",
         R"(2: props is "109101_2,7", wanted items and their numbers, as 109101_2,109121; )"
         "from an hour on, energy in whole hours"},
        {"TreasureQuestConfig", "{\"id\":1,\"props\":\"109140_45\"},\n{\"id\":2,\"props\":\"109140_90\"}",
         R"(3: props is "109140_90", wanted items and their numbers, as 109101_2,109121; )"
         "from an hour on, energy in whole hours"},
        {"TreasureQuestConfig", R"({"id":1}, {"id":2})", "3: wanted one row a line, from the second line on"},
        {"WheelRewardConfig", R"({"id":1,"value":1,"RewardType":109,"BgType":101})",
         "2: RewardType is 109, wanted one of Diamonds = 101, Coins = 102, UnlimitedEnergy = 103, Item = 104"},
        {"AvatarConfig", R"({"id":1,"Type":1001,"level":"12"})", R"(2: level is "12", wanted something like 12-3)"},
        {"AvatarConfig", R"({"id":1,"Type":1001,"expireDate":"20260230"})",
         R"(2: expireDate is "20260230", wanted a day, as 20260105)"},
        {"AvatarConfig", R"({"id":1,"Type":1001,"descrption1":5})", "2: descrption1 is 5, wanted a row of CD9_Lan_en"},
        {"CD11_Sounds", R"({"id":1,"gt":2101,"res":"honk.ogg"})",
         R"(2: res is "honk.ogg", wanted an asset Assets/Duviriz/Sound/ui/{})"},
        {"CD0_GConfig", R"({"id":1,"k":119103,"p1":"109101","p2":"9","p3":"free"})",
         R"(2: p3 is "free", wanted a number from 1 to 9999)"},
        {"CF3", R"({"id":1,"lv":1,"f":"4020;7"})", "2: f is 7, wanted a row of CF4"},
        {"CF3", R"({"id":1,"lv":1,"f":"4020,4030"})", R"(2: f is "4020,4030", wanted numbers, as "3;4")"},
        {"CF2_2", R"({"id":11,"p":1,"p1":5,"p2":30})", "2: p1 is 5, wanted a number from 1 to 4"},
        {"CD2_1_Guide", R"({"id":1,"gt":20,"ht":1,"c":21})", "2: c is 21, wanted one of AutoNextWhenDone = 31"},
        {"CD2_1_Guide", R"({"id":1,"gt":62,"ht":3})", "2: s is 0, wanted a number from 1 to 1"},
        {"CD2_1_Guide", R"({"id":1,"gt":30,"ht":5,"c":11})",
         "2: ht is 5, wanted one of Highlight = 1, Highlight_Chalk = 2, Highlight_Chalk_Hand = 3, Chalk_Hand = 4, "
         "Chalk = 6"},
        {"GoldenTicketRewardConfig",
         "{\"id\":1,\"acitivtyId\":1001,\"RewardType\":101,\"score\":300},\n"
         "{\"id\":2,\"acitivtyId\":1002,\"RewardType\":101,\"score\":30},\n"
         "{\"id\":3,\"acitivtyId\":1001,\"RewardType\":101,\"score\":40}",
         "4: score is 40, wanted at least 300, like the row before it"},
        {"RewardAdsDataConfig",
         R"({"id":1,"PositionType":101,"maxDisplayCountPerDay":3,"maxDisplayCountPerDay_Paid":5})",
         "2: maxDisplayCountPerDay_Paid is 5, wanted a number from 1 to 3"},
        {"DecorationConfig",
         R"({"id":101,"activityName":"Season_VelkoFair","ref_role":"figure_toni","ref_particle":"particle_gat"})",
         R"(2: ref_particle is "particle_gat", wanted a node of particleContainer on the map of Season_VelkoFair)"},
        {"Unheard", "", " nothing reads a table of this name"},
    };
    for (const auto& [table, rows, fault] : cases)
    {
        WriteTable(table, rows);
        const std::string file = "Assets/Duviriz/CD/Assets/" + table + ".asset:";
        Story faults = CheckTables();
        // Others may miss the rows that this one replaces.
        std::erase_if(faults, [&](const std::string& line) { return !line.starts_with(file); });
        // Compares the whole list, so a second fault in the same table fails the case too.
        EXPECT_EQ(faults, Story{file + fault});
        // The table of the next case may refer to this one, so the broken rows mustn't stay.
        RemoveTable(table);
    }
}
