/*
 * Picks a language, loads its table and passes changes on to the text components. Init chooses and
 * loads, then hands this manager to the components, which look up their strings and fonts through
 * it. A later change loads the new table first, and only then saves the choice, refreshes the
 * components and calls Delegate.
 */
#include "ui/language/ZQLanguageManager.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/base/Trim.h"
#include "engine/system/Device.h"
#include "engine/tables/Table.h"
#include "framework/core/ZQDebug.h"
#include "ui/language/ZQLanguageFontManager.h"
#include "ui/language/ZQUILangSpriteFont.h"
#include "ui/language/ZQUILangText.h"

#include <algorithm>

namespace
{
constexpr std::string_view Fallback = "en";
constexpr int FontNameId = 9999999; // the row of each table that holds its language's font name

// Device locales and the language codes that they select; the first match counts.
constexpr std::pair<std::string_view, std::string_view> DeviceLanguages[] = {
    {"zh-Hant", "zhtw"}, {"zh-TW", "zhtw"}, {"zh-HK", "zhtw"}, {"zh-MO", "zhtw"}, {"zh", "zhcn"}, {"fr", "fr"},
    {"ja", "jp"},        {"ko", "ko"},      {"es", "es"},      {"pt", "ptbr"},    {"de", "ger"},  {"th", "th"},
};

bool IsSupported(std::string_view lan) { return std::ranges::count(ZQLanguageManager::Languages, lan) > 0; }
} // namespace

PLUG_IN(Languages) { RegisterTable<CD_LanCfg>("CD9_Lan_*"); }

std::string ZQLanguageManager::GetPhoneLanguage()
{
    // The added dashes make only whole parts of a locale match: "kok-" doesn't start with "ko-",
    // while a bare "ko" does match. "zh-Hant-TW" meets its own entry before the general "zh", so
    // the order of the table matters.
    const std::string device = Device::Language() + "-";
    for (const auto& [name, lan] : DeviceLanguages)
        if (device.starts_with(std::string(name) + "-")) return std::string(lan);
    return std::string(Fallback);
}

Task<> ZQLanguageManager::Init()
{
    // Only the first call does the work; later ones return at once.
    if (std::exchange(m_Inited, true)) co_return;
    const std::string choice(Trim(loadChoice()));
    const std::string lan = IsSupported(choice) ? choice : GetPhoneLanguage();
    if (!LoadLanData(lan) && lan != Fallback) LoadLanData(std::string(Fallback));
    // Comes after loading, because each of these two calls refreshes the existing components
    // straight away.
    ZQUILangText::SetZQLanguageManager(this);
    ZQUILangSpriteFont::SetZQLanguageManager(this);
}

Task<> ZQLanguageManager::SetLanguageAsync(std::string lan)
{
    // Copied, because LoadLanData overwrites the member. Choosing the current language again still
    // reloads, saves and refreshes, but doesn't call Delegate.
    const std::string before = m_CurrentLanguage;
    if (!LoadLanData(lan)) co_return;
    saveChoice(lan);
    ZQUILangText::OnRefreshAllZQUILanText();
    ZQUILangSpriteFont::OnRefreshAllZQUILanSpriteFont();
    if (lan != before) Delegate();
}

Task<> ZQLanguageManager::FollowSave()
{
    const std::string choice(Trim(loadChoice()));
    if (IsSupported(choice) && choice != m_CurrentLanguage) co_await SetLanguageAsync(choice);
}

// Changes nothing when it returns false.
bool ZQLanguageManager::LoadLanData(const std::string& lan)
{
    if (!IsSupported(lan)) return ZQDebug::LogError("Unsupported language \"" + lan + "\""), false;
    const std::string address = "Assets/Duviriz/CDLan/CD9_Lan_" + lan + ".json";
    const std::optional<std::string> table = Assets::LoadText(address);
    if (!table || !m_texts.LoadJsonFromString(*table, address)) return false;
    // The old texts are replaced only once the new table has been read, so after a failure the
    // lookups still answer in the old language.
    m_texts.CacheLanCfg(address);
    m_CurrentLanguage = lan;
    ZQDebug::Log("加载语言配置数据...完成");
    Log::Info("The language is " + lan);
    return true;
}

std::string ZQLanguageManager::GetLanFont() const
{
    const ZQLanguageFontManager* fonts = ZQLanguageFontManager::Instance();
    // If the table lacks this row, GetLanString returns "Lan_9999999", which as an unlisted name
    // leads to the default family.
    return fonts ? fonts->GetLanguageFont(GetLanString(FontNameId)) : "";
}
