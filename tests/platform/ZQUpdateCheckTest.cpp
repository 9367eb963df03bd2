/*
 * Checks how the game decides on an update from a parameter sent as text. The tests follow the
 * decision in its three steps: comparing two versions, choosing the record for the channel and
 * store, and giving a verdict that joins both with the version now running. Unreadable input must
 * end in no update at each step.
 */
#include "platform/update/ZQUpdateCheck.h"
#include "config/ZQGameConfigManager.h"
#include "platform/PhoneTest.h"

namespace
{
class ZQUpdateCheckTest : public PhoneTest
{
protected:
    // The records are JSON inside a JSON string, so they are encoded twice: {"ios":{}} becomes
    // {"upgrade":"{\"ios\":{}}"}.
    static std::string Param(const std::string& records) { return nlohmann::json{{"upgrade", records}}.dump(); }
};
} // namespace

TEST_F(ZQUpdateCheckTest, ComparesVersions)
{
    const struct
    {
        const char *target, *current;
        bool elsewhere, inChina;
    } cases[] = {{"1.3.0", "1.2.3", true, true},       {"2.0.0", "1.2.3", true, true},
                 {"1.9.9", "2.0.0", false, false},     {"1.10.0", " 1.9.0.7 ", true, true},
                 {"1.2.4", "1.2.3", false, true},      {"1.1.9", "1.2.3", false, false},
                 {"1.1002.4", "1.1002.3", true, true}, {"1.10000.4", "1.10000.3", false, true},
                 {"1.1000.0", "1.2.3", false, false},  {"1.2.3", "1.2.3", false, false},
                 {"2.0", "1.2.3", false, false},       {"2.0.0", "1.2", false, false},
                 {"1.3x.0", "1.2.3", false, false}};
    for (const auto& one : cases)
    {
        EXPECT_EQ(ZQUpdateCheck::NeedUpdate(one.target, one.current, false), one.elsewhere) << one.target;
        EXPECT_EQ(ZQUpdateCheck::NeedUpdate(one.target, one.current, true), one.inChina) << one.target;
    }
}

TEST_F(ZQUpdateCheckTest, ChoosesTheRecordByChannelAndStore)
{
    // The oppo record is there but has no latestVersion, and huawei has no record at all.
    const std::string param = Param(R"({"googleplay":{"latestVersion":"play"}, "ios":{"latestVersion":"ios"},
        "ios_cn":{"latestVersion":"ios_cn"}, "android_cn":{"latestVersion":"cn"}, "vivo":{"latestVersion":"vivo"},
        "oppo":{"coin":5}})");
    // The store matters on ZQ_Android_CN but not on ZQ_IOS, where "ios_cn" still gives the ios
    // record. An oppo record without a version falls back to android_cn, while a store with no
    // record gets nothing.
    const std::tuple<CHANNEL, const char*, const char*> cases[] = {{CHANNEL::ZQ_GOOGLEPLAY_PAD, "", "play"},
                                                                   {CHANNEL::ZQ_IOS, "ios_cn", "ios"},
                                                                   {CHANNEL::ZQ_IOS_CN, "", "ios_cn"},
                                                                   {CHANNEL::ZQ_HARMONY, "", "cn"},
                                                                   {CHANNEL::ZQ_WX, "", "none"},
                                                                   {CHANNEL::ZQ_Android_CN, "vivo", "vivo"},
                                                                   {CHANNEL::ZQ_Android_CN, "oppo", "cn"},
                                                                   {CHANNEL::ZQ_Android_CN, "huawei", "none"}};
    for (const auto& [channel, store, chosen] : cases)
    {
        ZQGameConfigManager::Instance().SetChannel(channel);
        const auto config = ZQUpdateCheck::ChooseConfig(param, store);
        EXPECT_EQ(config ? config->latestVersion : "none", chosen) << NameOf(channel) << " " << store;
    }
}

TEST_F(ZQUpdateCheckTest, SaysWhetherTheUpdateIsForced)
{
    // Adding a digit raises the last part alone: 1.2.3 would become 1.2.31.
    const std::string current = Bridge().GetVersionName(), patched = current + "1";
    const auto param = [](const char* name, const nlohmann::json& record) {
        return Param(nlohmann::json{{name, record}}.dump());
    };
    using Verdict = ZQUpdateCheck::Verdict;
    constexpr CHANNEL Play = CHANNEL::ZQ_GOOGLEPLAY;
    // The verdict's first value tells of a newer version, the second that it is forced. A
    // minVersion above the running version forces the update, and so does naming the running
    // version in forceUpdateVersions, even when nothing newer exists. A higher last part is enough
    // for ZQ_Android_CN but not for ZQ_IOS_CN. A version given as a number, broken JSON and
    // 100,000 nested arrays must all give the empty verdict, the last without using up the stack.
    const std::tuple<CHANNEL, std::string, Verdict> cases[] = {
        {Play, param("googleplay", {{"latestVersion", "99.0.0"}, {"minVersion", current}}), {true, false}},
        {Play, param("googleplay", {{"latestVersion", "99.0.0"}, {"minVersion", "98.0.0"}}), {true, true}},
        {Play, param("googleplay", {{"latestVersion", current}, {"forceUpdateVersions", {current}}}), {false, true}},
        {CHANNEL::ZQ_Android_CN, param("android_cn", {{"latestVersion", patched}}), {true, false}},
        {CHANNEL::ZQ_IOS_CN, param("ios_cn", {{"latestVersion", patched}}), {}},
        {Play, param("googleplay", {{"latestVersion", 99}}), {}},
        {Play, Param("{"), {}},
        {Play, Param(R"({"googleplay":)" + std::string(100'000, '[') + std::string(100'000, ']') + "}"), {}},
        {Play, "<html>", {}},
        {Play, "[]", {}}};
    for (const auto& [channel, text, verdict] : cases)
    {
        ZQGameConfigManager::Instance().SetChannel(channel);
        EXPECT_TRUE(ZQUpdateCheck::Instance().CheckVersion(text) == verdict) << text;
    }
}
