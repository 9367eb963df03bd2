#pragma once

#include <string>
#include <vector>

// What the device is made of, for diagnostics and device ids. What the system doesn't tell is empty or 0.
namespace Hardware
{
constexpr const char *Type = "Desktop", *SystemFamily = "Linux";
std::string Name();
int MemoryMegabytes();

struct NetworkInterface
{
    std::string description;
    std::string address; // "0A1B2C3D4E5F"; empty when it has none
};
std::vector<NetworkInterface> NetworkInterfaces(); // in the system's order

struct Graphics
{
    int deviceId = 0, vendorId = 0, memoryMegabytes = 0;
    std::string name, vendor, version; // the kernel's driver, the card's maker, the driver's version
    std::string type;                  // the window system, or "Software" without a window
    // What the engine's drawing uses, on any card.
    static constexpr bool CopiesTextures = false, IsMultiThreaded = false;
    static constexpr int RenderTargets = 1;
};
Graphics GraphicsCard();
} // namespace Hardware
