/*
 * Follows a reward from config text to what the player sees. Lists of items and avatars are
 * parsed, with bad entries logged and skipped; BuildRewardData() turns what belongs to events that
 * are off into diamonds and coins; BuildRewardList() sorts the result for display. The expected
 * amounts come from the 119101 rows in the fixture's config table.
 */
#include "PlayerTest.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/rewards/ZQRewardHelper.h"

using RewardsTest = PlayerTest;

TEST_F(RewardsTest, ItemAndAvatarListsAreParsed)
{
    // An entry is an id with an optional count, 1 if absent, and repeated ids add up: "109101_2,
    // 109101 " gives 3. Blank entries are dropped silently. A bad entry costs only itself, as
    // 109121 after "109101_2_3" shows, and a sum beyond 2147483647 stays there instead of wrapping
    // round.
    const struct
    {
        const char* text;
        Props props;
        Story logged;
    } cases[] = {
        {"", {}, {}},
        {" ,", {}, {}},
        {"109101_2, 109101 ,109140_30,", {{Item::UltraCooker, 3}, {Item::UnlimitedEnergyOneMinute, 30}}, {}},
        {"109101_0", {}, {"道具数量无效: 109101_0，数量必须大于0，已跳过"}},
        {"_", {}, {"道具配置为空: _"}},
        {"109101_2_3,109121", {{Item::Cake, 1}}, {"道具配置格式错误: 109101_2_3，格式应为 '道具ID_数量' 或 '道具ID'"}},
        {"abc_2", {}, {"道具配置解析失败: abc_2，格式错误: abc"}},
        {"109101_2x", {}, {"道具配置解析失败: 109101_2x，格式错误: 2x"}},
        {"109101_3000000000", {}, {"道具配置数值溢出: 109101_3000000000，3000000000"}},
        {"109101_2147483647,109101", {{Item::UltraCooker, 2147483647}}, {}},
    };
    for (const auto& [text, props, errors] : cases)
    {
        // Each case expects just its own messages, so those of the case before have to go.
        logged.clear();
        EXPECT_EQ(ZQPropHelper::ParsePropsDictionary(text), props) << text;
        EXPECT_EQ(logged, errors);
    }
    logged.clear();
    // The blank entry is passed over without a message, while x is logged and the ids around it
    // survive.
    EXPECT_EQ(ZQRewardHelper::ParseAvatarIds("8011, ,x,9012"), (std::vector{8011, 9012}));
    EXPECT_EQ(logged, Story{"头像ID配置格式错误: x，应为整数"});
}

TEST_F(RewardsTest, RewardsOfEventsThatAreOffBecomeCurrency)
{
    // Holds something for each kind of event, and a cake, which belongs to none and must pass
    // through unchanged.
    const CommomRewardData tickets{.diamond = 1,
                                   .goldenTicketScore = 4,
                                   .seasonPlacementScore = 7,
                                   .PropsDictionary = {{Item::TreasureCopperTicket, 3},
                                                       {Item::TreasureSilverTicket, 2},
                                                       {Item::TreasureGoldTicket, 1},
                                                       {Item::Cake, 1},
                                                       {Item::CardPack1Star, 2},
                                                       {Item::CardPack5Star, 1}}};
    // Diamonds: 1 of its own, 1 for the season score of 7, 2 x 10 for silver, 20 for gold and 50
    // for the five-star pack make 92. Copper is worth 0 and the golden ticket score of 4 adds
    // nothing. Coins: 2 x 200 for the one-star packs.
    const CommomRewardData converted{.diamond = 92, .coin = 400, .PropsDictionary = {{Item::Cake, 1}}};
    EXPECT_EQ(CommomRewardData::BuildRewardData(tickets), converted);

    const auto yes = [] { return true; };
    using namespace PlayerHooks;
    for (auto* isRunning : {&isPassRunning, &isSeasonRunning}) Replace(*isRunning, yes);
    Replace(isEventRunning, [](Item) { return true; });
    EXPECT_EQ(CommomRewardData::BuildRewardData(tickets), converted) << "the answers are cached for the frame";
    // Starts a new frame, after which the hooks are asked again.
    Run(0);
    EXPECT_EQ(CommomRewardData::BuildRewardData(tickets), tickets);
    // A finished wheel has no use for more score, so it is converted although the season is
    // running: 14 / 7 = 2 diamonds.
    Replace(isSeasonWheelComplete, yes);
    Run(0);
    EXPECT_EQ(CommomRewardData::BuildRewardData({.seasonPlacementScore = 14}), CommomRewardData{.diamond = 2});

    // Adding stops at the largest int, and avatar 2, present on both sides, appears once.
    const CommomRewardData sum = CommomRewardData{.diamond = 2147483647, .AvatarIds = {1, 2}} +
                                 CommomRewardData{.diamond = 5, .goldenTicketScore = 6, .AvatarIds = {2, 3}};
    EXPECT_EQ(sum, (CommomRewardData{.diamond = 2147483647, .goldenTicketScore = 6, .AvatarIds = {1, 2, 3}}));
}

TEST_F(RewardsTest, TheDisplayListIsSortedByKind)
{
    using Kind = RewardItemType;
    // Written in another order than the list below, so that the sorting has something to do.
    const CommomRewardData reward{.diamond = 5,
                                  .coin = 100,
                                  .goldenTicketScore = 3,
                                  .PropsDictionary = {{Item::CardPack5Star, 1},
                                                      {Item::UnlimitedEnergyOneMinute, 60},
                                                      {Item::UltraCooker, 2},
                                                      {Item::CardPack1Star, 1}},
                                  .AvatarIds = {8011}};
    // Packs come first, then other items, currencies, the ticket score and avatars. Minutes of
    // unlimited energy are shown as an amount of THEW, not as an item with an id.
    const std::vector<RewardObject> list = {{Kind::AlbumPack, {}, 109901, 1},
                                            {Kind::AlbumPack, {}, 109905, 1},
                                            {Kind::Prop, {}, 109101, 2},
                                            {Kind::CurrencyItem, CurrencyType::THEW, 0, 60},
                                            {Kind::CurrencyItem, CurrencyType::DIAMOND, 0, 5},
                                            {Kind::CurrencyItem, CurrencyType::COIN, 0, 100},
                                            {Kind::GoldenTicket, {}, 0, 3},
                                            {Kind::Avatar, {}, 8011, 1}};
    EXPECT_EQ(ZQRewardHelper::BuildRewardList(reward), list);
}
