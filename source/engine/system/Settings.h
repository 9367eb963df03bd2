#pragma once

#include <string>

// The few things that the phone remembers beside the player's own store: switches, the phone's id, dates.
namespace Settings
{
// Reads the settings that lie in this folder. Before, and when they can't be read, there are none.
void Open(const std::string& folder);

int GetInt(const std::string& key, int otherwise = 0);
std::string GetText(const std::string& key, const std::string& otherwise = "");
bool Has(const std::string& key);

void SetInt(const std::string& key, int value);
void SetText(const std::string& key, const std::string& value);
void Delete(const std::string& key);
void DeleteAll();

// Changes last once they are saved.
bool Save();
} // namespace Settings
