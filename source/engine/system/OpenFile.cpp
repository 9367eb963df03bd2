#include "engine/system/OpenFile.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>

OpenFile::OpenFile(const std::string& path, int how, unsigned access)
    : m_number(open(path.c_str(), how | O_CLOEXEC, access))
{
}

bool OpenFile::Write(std::int64_t address, std::string_view bytes)
{
    while (!bytes.empty())
    {
        const ssize_t written = pwrite(m_number, bytes.data(), bytes.size(), address);
        if (written < 0 && errno == EINTR) continue;
        if (written <= 0) return false;
        bytes.remove_prefix(static_cast<std::size_t>(written));
        address += written;
    }
    return true;
}

bool OpenFile::Sync() { return !waitsForDisk || fdatasync(m_number) == 0 || errno == EINVAL; }
bool OpenFile::Lock() { return flock(m_number, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK; }
bool OpenFile::Close() { return m_number < 0 || close(std::exchange(m_number, -1)) == 0; }
