#pragma once

#include <cstdint>
#include <map>
#include <string>

struct ShopDataConfig;

// What is bought for a time must run that long by the server's clock, whatever the phone's says, if the server's time has
// been known in the run of the game that sold it.
namespace PaidTime
{
using Ends = std::map<std::string, std::int64_t>; // by name, in seconds since 1970, UTC

void Look(); // in each frame: notes whether the game knows the server's time
void Buy(const ShopDataConfig& product, Ends& ends);
// What ends too early; empty if nothing does, and while the game doesn't know the server's time.
std::string Fault(const Ends& ends);
} // namespace PaidTime
