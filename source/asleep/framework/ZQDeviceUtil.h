#pragma once

#include "asleep/framework/Hardware.h"

#include <span>
#include <string>

// Identifiers of the device.
namespace ZQDeviceUtil
{
std::string GetMacAddress(); // of this device's interfaces; it stays the same for the whole run
// Of "en0" or an earlier interface that has one, else the device id.
std::string GetMacAddress(std::span<const Hardware::NetworkInterface> interfaces);
std::string GetDeviceId();
std::string GetDeviceAdId();
void ShowDeviceInfo(); // in the local log
} // namespace ZQDeviceUtil
