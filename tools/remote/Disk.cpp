/*
 * Makes the game's file access fail on demand. Set withholds room through OpenFile and takes
 * permission bits from the player's folder or the save, having first dropped the capabilities that
 * would let the process ignore those bits. RefuseWrites stands apart from this: it lowers a limit
 * of the process itself.
 */
#include "Disk.h"

#include "engine/base/Folders.h"
#include "engine/system/OpenFile.h"
#include "framework/driver/DriverLine.h"
#include "player/stores/ZQGameUserData.h"

#include <linux/capability.h>
#include <sys/resource.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <algorithm>
#include <csignal>
#include <filesystem>

namespace
{
// Otherwise a game that runs as root could write what is read-only.
void ObeyPermissions()
{
    __user_cap_header_struct header{.version = _LINUX_CAPABILITY_VERSION_3, .pid = 0};
    __user_cap_data_struct sets[_LINUX_CAPABILITY_U32S_3];
    if (syscall(SYS_capget, &header, sets) != 0) return;
    // Capabilities 1 and 2 both lie in the first 32-bit word. They leave only the effective set;
    // the permitted one keeps them.
    sets[0].effective &= ~(1u << CAP_DAC_OVERRIDE | 1u << CAP_DAC_READ_SEARCH);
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

void Disk::Set(const std::string& state)
{
    using namespace std::filesystem;
    constexpr std::string_view States[] = {"full", "read-only", "unreadable", "fine"};
    if (std::ranges::count(States, state) == 0)
        throw DriverLine::Mistake("a disk is full, read-only, unreadable or fine");
    OpenFile::roomLeft = state == "full" ? 0 : OpenFile::Unlimited;
    ObeyPermissions();
    const path save = ZQGameUserData::gamePersistentDataPath();
    if (exists(save)) permissions(save, state == "unreadable" ? perms::none : perms::owner_all);
    // A folder without permissions can't be listed, so this walk is left out for an unreadable
    // save, and otherwise comes after the save has got its own back.
    if (state != "unreadable") Protect(Folders::Player(), state == "read-only");
}

void Disk::RefuseWrites()
{
    rlimit limit;
    getrlimit(RLIMIT_FSIZE, &limit);
    limit.rlim_cur = 0;
    std::signal(SIGXFSZ, SIG_IGN); // so that the write fails instead
    setrlimit(RLIMIT_FSIZE, &limit);
}
