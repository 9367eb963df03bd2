/*
 * Passes the page to open, the language and a profile of the player on to the help desk, each time
 * after checking that this build has one. The profile is put together afresh at every call from
 * the diamonds, the latest level and the saved purchase counter, so it is only as recent as the
 * last UpdateUserInfo.
 */
#include "platform/support/ZQAIHelper.h"

#include "config/ZQGameConfigManager.h"
#include "engine/base/Format.h"
#include "platform/analytics/AnalyticsHooks.h"
#include "platform/analytics/StatisticsManager.h"
#include "services/AISupportManager.h"

#include <nlohmann/json.hpp>

namespace
{
bool HasHelpDesk() { return !ZQGameConfigManager::Instance().IsChineseAndroidStore(); }

// The code must match exactly; one that isn't listed gets English.
const char* HelpDeskLanguage(std::string_view languageCode)
{
    constexpr std::pair<std::string_view, const char*> Languages[] = {
        {"zhcn", "zh_CN"}, {"zhtw", "zh_TW"}, {"ptbr", "pt"}, {"jp", "ja"},
        {"fr", "fr"},      {"es", "es"},      {"ko", "ko"},   {"th", "th"}};
    for (const auto& [game, helpDesk] : Languages)
        if (game == languageCode) return helpDesk;
    return "en";
}

// A band includes its upper end: 100 gems are band 1, 101 are band 2, and more than 1000 are band
// 5.
auto GemBand(int gems)
{
    constexpr int BandEnds[] = {100, 200, 500, 1000};
    return 1 + std::ranges::count_if(BandEnds, [gems](int end) { return gems > end; });
}

// Counts the kitchens through all worlds: the first world has four, each later one three.
int ShopNumber(const AnalyticsHooks::MapPosition& latest)
{
    constexpr int InFirstWorld = 4, InLaterWorlds = 3;
    // World 3, kitchen 2 gives 2 + 4 + 3 * 1 = 9. World 1 is set apart because the formula would
    // add 1 to its kitchens.
    return latest.kitchen + (latest.world == 1 ? 0 : InFirstWorld + InLaterWorlds * (latest.world - 2));
}
} // namespace

void ZQAIHelper::ShowFaqSections(const std::string& entranceId)
{
    if (HasHelpDesk()) libmediation::AISupportManager::Instance().showFaqSections(entranceId);
}

void ZQAIHelper::UpdateLanguage(std::string_view languageCode)
{
    if (HasHelpDesk()) libmediation::AISupportManager::Instance().updateLanguage(HelpDeskLanguage(languageCode));
}

void ZQAIHelper::UpdateUserInfo(const std::string& pageName)
{
    if (!HasHelpDesk()) return;
    const int gems = AnalyticsHooks::diamonds(), shop = ShopNumber(AnalyticsHooks::latestLevel());
    const int payCount = StatisticsManager::GetEventCount(StatisticsManager::Counter::PurchaseCount);
    // For 250 gems, no purchase, shop 9 and a page named "map", the tag is
    // "free,gem3,shop9,ori_map".
    const nlohmann::ordered_json user{
        {"tag", Format("{0},gem{1},shop{2},ori_{3}", payCount < 1 ? "free" : "pay", GemBand(gems), shop, pageName)},
        {"customData", {{"recharge", payCount}, {"shop", shop}, {"gem", gems}, {"ori", pageName}}}};
    libmediation::AISupportManager::Instance().updateUserInfo(user.dump());
}
