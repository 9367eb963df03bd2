/*
 * Keeps the settings as one JSON object in memory, which Open replaces from settings.json and Save
 * writes back whole. The setters work before Open too, but Save then returns false, since there is
 * no path yet, and Open drops what they set.
 */
#include "engine/system/Settings.h"

#include "engine/base/Log.h"
#include "engine/system/Files.h"

#include <nlohmann/json.hpp>

namespace
{
std::string file;
nlohmann::json settings = nlohmann::json::object();
} // namespace

void Settings::Open(const std::string& folder)
{
    file = folder + "/settings.json";
    // Emptied first, so that a folder without the file doesn't inherit the settings of the one
    // opened before.
    settings = nlohmann::json::object();
    const std::optional<std::string> text = Files::ReadIfThere(file);
    if (!text) return;
    // The `false` turns exceptions off: broken text gives a discarded value, which is no object.
    nlohmann::json read = nlohmann::json::parse(*text, nullptr, false);
    if (read.is_object())
        settings = std::move(read);
    else
        Log::Error("The settings in " + file + " are unreadable and start anew");
}

int Settings::GetInt(const std::string& key, int otherwise)
{
    const auto found = settings.find(key);
    // A value of another type counts as missing: for 7 stored as text, GetInt returns `otherwise`.
    return found != settings.end() && found->is_number_integer() ? found->get<int>() : otherwise;
}

std::string Settings::GetText(const std::string& key, const std::string& otherwise)
{
    const auto found = settings.find(key);
    return found != settings.end() && found->is_string() ? found->get<std::string>() : otherwise;
}

bool Settings::Has(const std::string& key) { return settings.contains(key); }
void Settings::SetInt(const std::string& key, int value) { settings[key] = value; }
void Settings::SetText(const std::string& key, const std::string& value) { settings[key] = value; }
void Settings::Delete(const std::string& key) { settings.erase(key); }
void Settings::DeleteAll() { settings.clear(); }

bool Settings::Save()
{
    // Invalid UTF-8 is replaced, so that the rest is kept.
    constexpr auto Replace = nlohmann::json::error_handler_t::replace;
    return !file.empty() && Files::Write(file, settings.dump(1, ' ', false, Replace));
}
