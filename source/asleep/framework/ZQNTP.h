#pragma once

#include "engine/time/DateTime.h"
#include "engine/time/Task.h"

#include <cstdint>
#include <functional>
#include <string>

// Asks a public time server for the current time, with one SNTP request (RFC 4330). The game itself goes by the time of
// its own server, which ClockHooks.h brings.
class ZQNTP
{
public:
    // UTC; after a failure, false and the smallest date.
    using HandleOnGetNetworkTime = std::function<void(bool isKnown, DateTime time)>;

    // One request. The task ends after the callback.
    static Task<> GetNetworkTimeAsync(HandleOnGetNetworkTime handleOnGetNetworkTime);
    // Asks again after a failure, up to `retryCount` times. The callback is called once.
    static void GetNetworkTime(HandleOnGetNetworkTime handleOnGetNetworkTime, int retryCount);

    static constexpr std::uint32_t SwapEndianness(std::uint32_t x) { return __builtin_bswap32(x); }

    static inline std::string Host = "pool.ntp.org";
    static inline int Port = 123;
};
