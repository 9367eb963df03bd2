#pragma once

#include <string>
#include <string_view>

// The only caller of the help desk. The stores of Android in China and of HarmonyOS have their own, so there it does nothing.
namespace ZQAIHelper
{
constexpr const char *GeneralEntrance = "E001", *MessageEntrance = "E002";

void ShowFaqSections(const std::string& entranceId);
void UpdateLanguage(std::string_view languageCode); // the game's code: "zhcn"
void UpdateUserInfo(const std::string& pageName); // the player's progress and spending, and the page that asks for help
} // namespace ZQAIHelper
