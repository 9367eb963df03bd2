/*
 * Checks what the help desk is told about the player, the language and the entrance, and how the
 * device's network address is chosen. The helper's calls are judged by the state that the phone
 * saved for support, which Told reads afresh each time. Progress, diamonds and purchases are set
 * first, because UpdateUserInfo reports them as they stand when it is called.
 */
#include "asleep/framework/ZQDeviceUtil.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "config/ZQGameConfigManager.h"
#include "map/progress/GUserMapData.h"
#include "platform/PhoneTest.h"
#include "platform/analytics/StatisticsManager.h"
#include "platform/support/ZQAIHelper.h"
#include "player/stores/GUserData.h"

namespace
{
class SupportTest : public PhoneTest
{
protected:
    static std::map<std::string, std::string> Told()
    {
        return Phone::LoadState<std::map<std::string, std::string>>("support");
    }
};

TEST_F(SupportTest, TheHelpDeskLearnsProgressAndSpending)
{
    // The tag holds a band for the diamonds, gem2 for 200, while the custom data holds the exact
    // number.
    GUserMapData::Instance().SetLatestLevel({1, 3, 1, 0});
    GUserData::Instance().SetConfigValueIntP1(GUserData::Key::S_Diamond, 200);
    ZQAIHelper::UpdateUserInfo("setting");
    EXPECT_EQ(Told()["user"], R"({"tag":"free,gem2,shop3,ori_setting",)"
                              R"("customData":{"recharge":0,"shop":3,"gem":200,"ori":"setting"}})");

    // Shops are counted on across worlds: the first shop of world 2 is number 5. One counted
    // purchase turns "free" into "pay".
    GUserMapData::Instance().SetLatestLevel({2, 1, 1, 0});
    GUserData::Instance().SetConfigValueIntP1(GUserData::Key::S_Diamond, 1001);
    StatisticsManager::IncreaseEventCount(StatisticsManager::Counter::PurchaseCount);
    ZQAIHelper::UpdateUserInfo("startpage");
    EXPECT_TRUE(Told()["user"].starts_with(R"({"tag":"pay,gem5,shop5,ori_startpage")"));
}

TEST_F(SupportTest, LanguagesAreMappedAndSomeChannelsHaveNoHelpDesk)
{
    for (const auto& [game, sent] : {std::pair{"ger", "en"}, {"jp", "ja"}, {"th", "th"}})
    {
        ZQAIHelper::UpdateLanguage(game);
        EXPECT_EQ(Told()["language"], sent);
    }
    // The last language told is "th", so a call that got through on these channels would show up
    // as "fr".
    const auto before = Told();
    for (const CHANNEL channel : {CHANNEL::ZQ_Android_CN, CHANNEL::ZQ_HARMONY})
    {
        ZQGameConfigManager::Instance().SetChannel(channel);
        ZQAIHelper::UpdateLanguage("fr");
        ZQAIHelper::UpdateUserInfo("setting");
        ZQAIHelper::ShowFaqSections(ZQAIHelper::GeneralEntrance);
        EXPECT_EQ(Told(), before);
    }
}

TEST_F(SupportTest, TheMacAddressFallsBackToTheDeviceId)
{
    // The first interface after the loopback decides, even without an address: with an empty en0
    // in front, eth0's "0A" is not used and the device id is returned.
    const std::pair<std::vector<Hardware::NetworkInterface>, std::string> cases[] = {
        {{{"lo", ""}, {"eth0", "0A"}, {"en0", "0B"}}, "0A"},
        {{{"en0", ""}, {"eth0", "0A"}}, ZQDeviceUtil::GetDeviceId()},
        {{}, ZQDeviceUtil::GetDeviceId()},
    };
    for (const auto& [interfaces, address] : cases) EXPECT_EQ(ZQDeviceUtil::GetMacAddress(interfaces), address);
    EXPECT_NE(ZQDeviceUtil::GetMacAddress().find_first_not_of('0'), std::string::npos); // never the loopback's
}
} // namespace
