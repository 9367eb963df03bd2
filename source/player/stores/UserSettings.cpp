/*
 * Keeps the player's identity, purchase date, ad removal and choices in the main store. Most
 * values go under text keys straight to the database, so the key table gives them no default; the
 * mistap mode goes through UserValues and does have one. Nothing is cached here.
 */
#include "player/stores/UserSettings.h"

#include "config/Enum_CD0_GConfig_k.h"
#include "framework/core/ZQDebug.h"
#include "player/stores/UserValues.h"

#include <random>

std::string UserSettings::GetGUID()
{
    constexpr const char* KEY_USER_GUID = "VELKO_MARUN_GUID";
    std::string guid = m_values.GetDataBase().ReadString(KEY_USER_GUID);
    if (!guid.empty()) return guid;
    // The fixed 4 and 8 mark a random UUID of version 4, so only each x is replaced, and the
    // prefix must stay free of that letter.
    guid = "VM_xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx";
    std::random_device random; // not the game's generator, which may be seeded
    for (char& letter : guid)
        if (letter == 'x') letter = "0123456789abcdef"[random() % 16];
    m_values.GetDataBase().WriteString(KEY_USER_GUID, guid);
    return guid;
}

namespace
{
constexpr const char* LastPurchaseKey = "KEY_LAST_PURCHASE_TIMESTAMP";
// Writing and reading share this pattern. If it changes, dates already stored may no longer parse
// and then read as no purchase.
constexpr std::string_view TimePattern = "yyyy-MM-dd HH:mm:ss";
} // namespace

void UserSettings::UpdateLastPurchaseTime(DateTime dateTime)
{
    m_values.GetDataBase().WriteString(LastPurchaseKey, dateTime.ToText(TimePattern));
}

DateTime UserSettings::GetLastPurchaseDateTime()
{
    return DateTime::Parse(m_values.GetDataBase().ReadString(LastPurchaseKey), TimePattern).value_or(DateTime());
}

void UserSettings::RemoveInterstitial()
{
    m_values.GetDataBase().WriteBool("KEY_REMOVE_INTERSTITIAL", true);
    ZQDebug::Log("------------------>RemoveInterstitial");
}

bool UserSettings::IsInterstitialRemoved() { return m_values.GetDataBase().ReadBool("KEY_REMOVE_INTERSTITIAL"); }

bool UserSettings::IsDebugIntersititialEnabled()
{
    return m_values.GetDataBase().ReadBool("KEY_ENABLE_DEBUG_INTERSTITIAL");
}

void UserSettings::SetPlayedStartVideo(bool played) { m_values.GetDataBase().WriteBool("_PlayedStartVideo", played); }
bool UserSettings::PlayedStartVideo() { return m_values.GetDataBase().ReadBool("_PlayedStartVideo"); }

bool UserSettings::DiscardsByTripleTap() { return m_values.GetConfigValueIntP1(UserValues::Key::S_MistapMode) != 0; }

void UserSettings::SetDiscardsByTripleTap(bool isTriple)
{
    // Stored as 1 or 0, while the getter takes anything but 0 as triple.
    m_values.SetConfigValueIntP1(UserValues::Key::S_MistapMode, isTriple);
}
