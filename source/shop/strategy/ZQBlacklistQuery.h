#pragma once

#include "engine/time/Task.h"

#include <string>

// Asks the pay-check service whether an account is on its blacklist. No failure leaves it, and it never logs the id.
namespace ZQBlacklistQuery
{
constexpr const char* ApiHostKey = "web_api_host"; // in the device's settings; without it the game's own host is asked
constexpr double RequestTimeoutSeconds = 10;
std::string CheckUrl();

enum Status { StatusNormal, StatusBlacklisted, StatusNetErr, StatusRespErr };
Task<Status> CheckBlacklist(std::string deviceId);
Task<bool> IsInBlacklist(std::string deviceId);
Status ParseStatus(const std::string& text);
} // namespace ZQBlacklistQuery
