/*
 * Gathers facts about the machine from SDL, the kernel and Settings. Network state and uptime can
 * each be replaced by a pretended value, which is looked at before the system is asked. The
 * request to quit is a flag that QuitApp raises and TakeQuitApp reads and clears in one step.
 */
#include "engine/system/Device.h"

#include "engine/base/Log.h"
#include "engine/base/Trim.h"
#include "engine/system/Files.h"
#include "engine/system/OpenFile.h"
#include "engine/system/Settings.h"
#include "engine/time/Clock.h"

#include <SDL.h>

#include <ctime>
#include <fcntl.h>
#include <ifaddrs.h>
#include <net/if.h>
#include <random>
#include <sys/utsname.h>
#include <unistd.h>

std::string Device::Language()
{
    // The list is in order of preference, so its first entry decides: "de" with the country "AT"
    // gives "de-AT", and without a country just "de".
    const std::unique_ptr<SDL_Locale, decltype(&SDL_free)> locales(SDL_GetPreferredLocales(), SDL_free);
    if (!locales || !locales->language) return "en-US";
    const std::string language = locales->language;
    return locales->country ? language + "-" + locales->country : language;
}

std::string Device::AppVersion() { return APP_VERSION; }

std::string Device::UniqueId()
{
    constexpr const char* Key = "device_id";
    if (!Settings::Has(Key))
    {
        std::random_device chance;
        std::string id;
        // 32 digits of 4 bits each make 128 random bits. The id is saved right away, so that the
        // next run finds the same one.
        for (int i = 0; i < 32; i++) id += "0123456789abcdef"[chance() % 16];
        Settings::SetText(Key, id);
        Settings::Save();
    }
    return Settings::GetText(Key);
}

std::string Device::Model()
{
    constexpr const char* File = "/sys/devices/virtual/dmi/id/product_name";
    const std::string model(Trim(Files::ReadIfThere(File).value_or("")));
    return model.empty() ? "PC" : model;
}

std::string Device::OperatingSystem()
{
    utsname name{};
    uname(&name);
    return std::string(name.sysname) + " " + name.release;
}

namespace
{
std::optional<bool> pretendedNetwork;
}

void Device::PretendNetwork(std::optional<bool> isReachable) { pretendedNetwork = isReachable; }

bool Device::IsNetworkReachable()
{
    if (pretendedNetwork) return *pretendedNetwork;
    ifaddrs* first = nullptr;
    if (getifaddrs(&first) != 0) return false;
    const std::unique_ptr<ifaddrs, decltype(&freeifaddrs)> interfaces(first, freeifaddrs);
    for (const ifaddrs* i = first; i; i = i->ifa_next)
    {
        // An interface without an address has a null ifa_addr, so that is tested before the
        // family.
        const bool hasAddress =
            i->ifa_addr && (i->ifa_addr->sa_family == AF_INET || i->ifa_addr->sa_family == AF_INET6);
        // Loopback normally runs even on a machine that is cut off, so it must not count.
        if (hasAddress && i->ifa_flags & IFF_RUNNING && !(i->ifa_flags & IFF_LOOPBACK)) return true;
    }
    return false;
}

namespace
{
std::optional<double> pretendedUptime;
}

void Device::PretendUptime(std::optional<double> atStart) { pretendedUptime = atStart; }

double Device::Uptime()
{
    // With 100 pretended at the start and the clock at 5, the uptime is 105.
    if (pretendedUptime) return *pretendedUptime + Clock::Now();
    timespec time{};
    // CLOCK_MONOTONIC would leave out the time asleep on Linux.
    clock_gettime(CLOCK_BOOTTIME, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) * 1e-9;
}

namespace
{
// While it lives, whatever starts has no standard error. That is our log, and a browser would go on writing there.
class NoStandardError
{
public:
    NoStandardError()
    {
        // This descriptor closes at the end of the constructor, but the copy that dup2 makes stays
        // open as standard error.
        const OpenFile nowhere("/dev/null", O_WRONLY);
        dup2(nowhere.Number(), STDERR_FILENO);
    }
    ~NoStandardError()
    {
        dup2(m_before, STDERR_FILENO);
        close(m_before);
    }
    NoStandardError(const NoStandardError&) = delete;

private:
    // Initialized before the constructor's body runs, so it still copies the real standard error.
    // Being close-on-exec, the copy isn't inherited by a started browser.
    const int m_before = fcntl(STDERR_FILENO, F_DUPFD_CLOEXEC, 0);
};

bool OpenInBrowser(const std::string& url)
{
    const NoStandardError quiet;
    return SDL_OpenURL(url.c_str()) == 0;
}
} // namespace

bool Device::ShowWebPage(const std::string& url)
{
    const bool isWeb = url.starts_with("https://") || url.starts_with("http://");
    // The order matters: an address that isn't http or https never reaches the system's opener,
    // and without video nothing is started.
    const bool isShown = isWeb && SDL_WasInit(SDL_INIT_VIDEO) && OpenInBrowser(url);
    if (!isShown) Log::Info("Nobody sees the page " + url);
    return isShown;
}

namespace
{
bool quits = false;
}

void Device::QuitApp() { quits = true; }
bool Device::TakeQuitApp() { return std::exchange(quits, false); }
