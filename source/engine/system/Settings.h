#pragma once

#include <string>

// The device's key-value settings, apart from the player's stores: switches, the device id, dates.
namespace Settings
{
// Loads the settings of this folder. Until then, and when they can't be read, there are none.
void Open(const std::string& folder);

int GetInt(const std::string& key, int otherwise = 0);
std::string GetText(const std::string& key, const std::string& otherwise = "");
bool Has(const std::string& key);

void SetInt(const std::string& key, int value);
void SetText(const std::string& key, const std::string& value);
void Delete(const std::string& key);
void DeleteAll();

// Changes persist only after this.
bool Save();
} // namespace Settings
