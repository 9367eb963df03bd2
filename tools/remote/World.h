#pragma once

#include <nlohmann/json.hpp>

#include <cstdint>
#include <map>
#include <string>

// What lies outside the game and outlasts its process, apart from the player's folder: the phone and its clocks.
struct World
{
    static constexpr const char* DatePattern = "yyyy-MM-dd HH:mm:ss";

    std::string now = "2026-01-05 10:00:00"; // the phone's local time
    int secondsAheadOfUtc = 0;
    double serverAhead = 0;  // how far the server's clock is ahead of the phone's, in seconds
    double uptime = 100'000; // seconds since the phone was switched on
    std::uint64_t seed = 1;
    int width = 1440, height = 720;
    int frameRate = 60;   // frames that the phone draws in a second, at most
    std::string channel;  // the store that the game was installed from; empty: the build's own
    std::string popups;   // the one automatic popup that the map opens, or "all": most stories aren't about them
    bool lessons = false; // the tutorial, which most stories aren't about
    bool tips = false;    // the map pays for finished daily tasks, which takes it some seconds
    std::string disk;     // "full", "read-only", "unreadable" or "fine"; empty: it always was
    bool watchesBelongings = false;                // a line fails if it loses some of
    std::map<std::string, int> belongings;         // what the player owned at the last look (lines/Belongings.h)
    int ordersDelivered = 0;                       // of the store's, seen to arrive (orders/Deliveries.h)
    int ordersReported = 0;                        // to the maker, as paid
    std::map<std::string, std::int64_t> paidUntil; // when what was bought for a time may end (orders/PaidTime.h)

    // From "1440x720"; false if that is no size.
    bool SetSize(const std::string& size)
    {
        int end = 0;
        const bool isRead = std::sscanf(size.c_str(), "%dx%d%n", &width, &height, &end) == 2;
        return isRead && std::cmp_equal(end, size.size()) && width > 0 && height > 0;
    }
};
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(World, now, secondsAheadOfUtc, serverAhead, uptime, seed, width, height, frameRate,
                                   channel, popups, lessons, tips, disk, watchesBelongings, belongings, ordersDelivered,
                                   ordersReported, paidUntil)
