#include "Disk.h"

#include "framework/driver/DriverLine.h"

#include <linux/capability.h>
#include <sys/resource.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>

namespace
{
// Existing files keep their length, and new ones stay empty.
void LimitFiles(bool isFull)
{
    rlimit limit;
    getrlimit(RLIMIT_FSIZE, &limit);
    limit.rlim_cur = isFull ? 0 : limit.rlim_max;
    std::signal(SIGXFSZ, SIG_IGN); // so that the write fails instead
    setrlimit(RLIMIT_FSIZE, &limit);
}

// Otherwise a game that runs as root could write what is read-only.
void ObeyPermissions()
{
    __user_cap_header_struct header{.version = _LINUX_CAPABILITY_VERSION_3, .pid = 0};
    __user_cap_data_struct sets[_LINUX_CAPABILITY_U32S_3];
    if (syscall(SYS_capget, &header, sets) != 0) return;
    sets[0].effective &= ~(1u << CAP_DAC_OVERRIDE);
    syscall(SYS_capset, &header, sets);
}

void Protect(const std::filesystem::path& path, bool isReadOnly)
{
    using namespace std::filesystem;
    permissions(path, perms::owner_write, isReadOnly ? perm_options::remove : perm_options::add);
    if (is_directory(path))
        for (const directory_entry& entry : directory_iterator(path)) Protect(entry.path(), isReadOnly);
}
} // namespace

void Disk::Set(const std::string& state, const std::string& playerFolder)
{
    const bool isFull = state == "full", isReadOnly = state == "read-only";
    if (!isFull && !isReadOnly && state != "fine") throw DriverLine::Mistake("a disk is full, read-only or fine");
    LimitFiles(isFull);
    ObeyPermissions();
    Protect(playerFolder, isReadOnly);
}
