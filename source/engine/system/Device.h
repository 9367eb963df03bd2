#pragma once

#include <optional>
#include <string>

// Information about the device.
namespace Device
{
std::string Language(); // like "en-US"
std::string AppVersion();
std::string UniqueId(); // generated once, and kept in Settings
std::string Model();
std::string OperatingSystem();
bool IsNetworkReachable();                            // a route exists; only a request shows whether a server answers
void PretendNetwork(std::optional<bool> isReachable); // for tests and the driver; none: the real state
double Uptime();                                      // seconds since the device booted, sleep included
void PretendUptime(std::optional<double> atStart);    // the uptime at the game's start; it advances with Clock
bool ShowWebPage(const std::string& url);             // in the system's browser. False: there is none, or no display

// A request to close the app. The main loop polls it after each frame, and gets it once.
void QuitApp();
bool TakeQuitApp();
} // namespace Device
