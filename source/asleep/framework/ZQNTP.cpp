/*
 * Sends one 48-byte SNTP request as a datagram and turns the transmit timestamp of the answer into
 * a DateTime. An answer that is too short or holds zero seconds counts as a failure, which is
 * logged and reaches the callback as false. GetNetworkTime repeats this by calling itself from the
 * callback with one retry less, so the requests run one after another.
 */
#include "asleep/framework/ZQNTP.h"

#include "asleep/framework/Datagram.h"
#include "engine/base/Log.h"

#include <bit>
#include <cstring>

namespace
{
constexpr std::size_t PacketSize = 48;
constexpr char ClientRequest = 0x1B; // version 3, mode 3
constexpr std::size_t TransmitTime = 40;
constexpr DateTime Year1900{1900, 1, 1};

std::uint32_t Number(const std::string& packet, std::size_t at)
{
    std::uint32_t number;
    std::memcpy(&number, packet.data() + at, sizeof number);
    return std::endian::native == std::endian::little ? ZQNTP::SwapEndianness(number) : number;
}

// A server that doesn't know the time answers with a timestamp of 0.
std::optional<DateTime> TimeIn(const std::string& packet)
{
    if (packet.size() < PacketSize) return std::nullopt;
    const std::uint64_t seconds = Number(packet, TransmitTime), fraction = Number(packet, TransmitTime + 4);
    if (seconds == 0) return std::nullopt;
    // The fraction counts units of 2^-32 seconds: 0x80000000 * 1000 >> 32 gives 500 ms. It is held
    // in 64 bits, so the product can't overflow.
    return Year1900 + std::chrono::milliseconds(seconds * 1000 + (fraction * 1000 >> 32));
}
} // namespace

Task<> ZQNTP::GetNetworkTimeAsync(HandleOnGetNetworkTime handleOnGetNetworkTime)
{
    std::string request(PacketSize, '\0');
    request[0] = ClientRequest;
    const Datagram::Answer answer = co_await Datagram::Ask(Host, Port, request);
    const std::optional<DateTime> time = TimeIn(answer.bytes);
    if (!time)
        Log::Warning("GetNetworkTime Error:" + (answer.error.empty() ? "the answer holds no time" : answer.error));
    handleOnGetNetworkTime(time.has_value(), time.value_or(DateTime()));
}

void ZQNTP::GetNetworkTime(HandleOnGetNetworkTime handleOnGetNetworkTime, int retryCount)
{
    GetNetworkTimeAsync([=](bool isKnown, DateTime time) {
        // A retryCount of 2 allows three requests in all.
        if (isKnown || retryCount <= 0) return handleOnGetNetworkTime(isKnown, time);
        GetNetworkTime(handleOnGetNetworkTime, retryCount - 1);
    });
}
