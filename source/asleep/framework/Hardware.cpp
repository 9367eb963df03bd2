#include "asleep/framework/Hardware.h"

#include <SDL.h>

#include <filesystem>
#include <fstream>
#include <ifaddrs.h>
#include <memory>
#include <net/if.h>
#include <netpacket/packet.h>
#include <span>
#include <sys/utsname.h>

std::string Hardware::Name()
{
    utsname name{};
    uname(&name);
    return name.nodename;
}

int Hardware::MemoryMegabytes() { return SDL_GetSystemRAM(); }

std::vector<Hardware::NetworkInterface> Hardware::NetworkInterfaces()
{
    ifaddrs* first = nullptr;
    if (getifaddrs(&first) != 0) return {};
    const std::unique_ptr<ifaddrs, decltype(&freeifaddrs)> owner(first, freeifaddrs);
    std::vector<NetworkInterface> interfaces;
    for (const ifaddrs* i = first; i; i = i->ifa_next)
    {
        if (!i->ifa_addr || i->ifa_addr->sa_family != AF_PACKET) continue;
        const auto& link = *reinterpret_cast<const sockaddr_ll*>(i->ifa_addr);
        const bool hasAddress = !(i->ifa_flags & IFF_LOOPBACK) && link.sll_halen <= sizeof link.sll_addr;
        std::string address;
        for (const unsigned char byte : std::span(link.sll_addr, hasAddress ? link.sll_halen : 0))
            for (const int digit : {byte / 16, byte % 16}) address += "0123456789ABCDEF"[digit];
        interfaces.push_back({i->ifa_name, address});
    }
    return interfaces;
}

Hardware::Graphics Hardware::GraphicsCard()
{
    const std::filesystem::path card = "/sys/class/drm/card0/device";
    const auto word = [&](const char* file) {
        std::string text;
        std::ifstream(card / file) >> text;
        return text;
    };
    const auto number = [&](const char* file) { return std::strtoll(word(file).c_str(), nullptr, 0); };
    std::error_code noCard;
    const char* windowSystem = SDL_GetCurrentVideoDriver();
    return {.deviceId = static_cast<int>(number("device")),
            .vendorId = static_cast<int>(number("vendor")),
            .memoryMegabytes = static_cast<int>(number("mem_info_vram_total") / (1024 * 1024)),
            .name = std::filesystem::read_symlink(card / "driver", noCard).filename(),
            .vendor = word("subsystem_vendor"),
            .version = word("driver/module/version"),
            .type = windowSystem ? windowSystem : "Software"};
}
