#pragma once

#include <optional>
#include <string>

// What the game may know of the phone that it runs on.
namespace Device
{
std::string Language(); // like "en-US"
std::string AppVersion();
std::string UniqueId(); // made once, and kept in Settings
std::string Model();
std::string OperatingSystem();
bool IsNetworkReachable(); // there is a way out; whether anybody answers only a request can tell
void PretendNetwork(std::optional<bool> isReachable); // for who plays the world outside; none: as it really is
double Uptime();                                      // seconds since the phone was switched on, also those it slept
void PretendUptime(std::optional<double> atStart);    // it was this at the game's start, and goes on with its clock
void ShowWebPage(const std::string& url);             // outside the game, where there is a screen

// The player leaves the game. Whoever runs it asks after each frame, and is told once.
void QuitApp();
bool TakeQuitApp();
} // namespace Device
