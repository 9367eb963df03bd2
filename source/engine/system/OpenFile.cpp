/*
 * Wraps the system calls on one file descriptor and lets tests imitate a full or failing disk.
 * Write and Reserve first take their growth from the shared roomLeft, and Cut gives back what it
 * frees; while roomLeft is Unlimited, this accounting changes nothing.
 */
#include "engine/system/OpenFile.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>

OpenFile::OpenFile(const std::string& path, int how, unsigned access)
    : m_number(open(path.c_str(), how | O_CLOEXEC | ((how & O_ACCMODE) == O_RDONLY ? 0 : O_NOFOLLOW), access))
{
}

std::int64_t OpenFile::Length() const
{
    struct stat about = {};
    return fstat(m_number, &about) == 0 ? about.st_size : 0;
}

// On a test's disk: false when it is too full for the file to reach `end`.
bool OpenFile::TakeRoom(std::int64_t end)
{
    // For a file of 100 bytes and an `end` of 130, growth is 30; overwriting inside the file takes
    // no room.
    const std::int64_t growth = roomLeft == Unlimited ? 0 : std::max<std::int64_t>(end - Length(), 0);
    if (growth > roomLeft)
    {
        errno = ENOSPC;
        return false;
    }
    if (growth > 0) roomLeft -= growth;
    return true;
}

bool OpenFile::Reserve(std::int64_t length)
{
    // posix_fallocate returns its error instead of setting errno, so it is stored there for the
    // caller.
    return TakeRoom(length) && (errno = posix_fallocate(m_number, 0, length)) == 0;
}

bool OpenFile::Cut(std::int64_t length)
{
    const std::int64_t freed = Length() - length;
    if (freed <= 0) return true;
    if (ftruncate(m_number, length) != 0) return false;
    if (roomLeft != Unlimited) roomLeft += freed;
    return true;
}

bool OpenFile::Write(std::int64_t address, std::string_view bytes)
{
    if (!TakeRoom(address + std::ssize(bytes))) return false;
    while (!bytes.empty())
    {
        const ssize_t written = pwrite(m_number, bytes.data(), bytes.size(), address);
        // A signal came before anything was written: try again. A partial write goes on below with
        // the rest.
        if (written < 0 && errno == EINTR) continue;
        if (written <= 0) return false;
        bytes.remove_prefix(static_cast<std::size_t>(written));
        address += written;
    }
    return true;
}

bool OpenFile::Sync()
{
    if (syncsToFail > 0 && syncsToFail-- > 0) return false;
    return !waitsForDisk || fdatasync(m_number) == 0 || errno == EINVAL;
}

bool OpenFile::Lock() { return flock(m_number, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK; }
// The number is given up before closing, so a second call, such as the destructor's, does nothing.
bool OpenFile::Close() { return m_number < 0 || close(std::exchange(m_number, -1)) == 0; }
