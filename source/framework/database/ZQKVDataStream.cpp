#include "framework/database/ZQKVDataStream.h"

#include "engine/system/Files.h"
#include "framework/database/ZQKVDatabaseDebug.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <filesystem>

namespace
{
constexpr const char *CannotOpen = "打开KV数据库文件失败,File:", *CannotWrite = "写入KV数据库文件失败,File:";

bool Failed(const char* what, const std::string& fileName)
{
    ZQKVDatabaseDebug::LogError(what + fileName + ", Exception:" + std::strerror(errno));
    return false;
}

// -1 when the file can't be opened, or is locked.
int OpenExclusive(const std::string& fileName)
{
    const std::filesystem::path folder = std::filesystem::path(fileName).parent_path();
    std::error_code error;
    if (!folder.empty()) std::filesystem::create_directories(folder, error);
    if (error) ZQKVDatabaseDebug::LogError("文件夹创建失败:" + folder.string() + ", Exception:" + error.message());

    const int file = open(fileName.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
    if (file >= 0 && flock(file, LOCK_EX | LOCK_NB) == 0) return file;
    Failed(CannotOpen, fileName);
    if (file >= 0) close(file);
    return -1;
}

bool WriteAll(int file, std::int64_t address, std::span<const std::uint8_t> bytes)
{
    while (!bytes.empty())
    {
        const ssize_t written = pwrite(file, bytes.data(), bytes.size(), address);
        if (written < 0 && errno == EINTR) continue;
        if (written <= 0) return false;
        bytes = bytes.subspan(static_cast<std::size_t>(written));
        address += written;
    }
    return true;
}
} // namespace

ZQKVDataStream::ZQKVDataStream(std::string fileName)
    : m_name(std::move(fileName)), m_isNew(!Files::Exists(m_name)), m_file(OpenExclusive(m_name))
{
    if (m_file < 0) return;
    struct stat status;
    m_isOpen = fstat(m_file, &status) == 0 && Map(status.st_size);
    if (m_isOpen) return;
    Failed(CannotOpen, m_name);
    Close();
}

ZQKVDataStream::ZQKVDataStream(std::string name, std::span<const std::uint8_t> bytes)
    : m_name(std::move(name)), m_isOpen(true), m_memory(bytes.begin(), bytes.end()), m_bytes(m_memory)
{
}

bool ZQKVDataStream::Append(std::int64_t address, std::span<const std::uint8_t> bytes)
{
    if (m_file < 0)
    {
        m_memory.resize(static_cast<std::size_t>(address));
        m_memory.insert(m_memory.end(), bytes.begin(), bytes.end());
        m_bytes = m_memory;
        return true;
    }
    const std::int64_t length = address + static_cast<std::int64_t>(bytes.size());
    return (WriteAll(m_file, address, bytes) && Map(length)) || Failed(CannotWrite, m_name);
}

bool ZQKVDataStream::Shorten(std::int64_t length)
{
    if (m_file < 0)
    {
        m_memory.resize(static_cast<std::size_t>(length));
        m_bytes = m_memory;
        return true;
    }
    return (Map(length) && ftruncate(m_file, length) == 0) || Failed(CannotWrite, m_name);
}

// On failure the old mapping stays valid.
bool ZQKVDataStream::Map(std::int64_t length)
{
    const auto size = static_cast<std::size_t>(length);
    void* const mapping = size == 0 ? nullptr : mmap(nullptr, size, PROT_READ | PROT_WRITE, MAP_SHARED, m_file, 0);
    if (mapping == MAP_FAILED) return false;
    if (!m_bytes.empty()) munmap(m_bytes.data(), m_bytes.size());
    m_bytes = {static_cast<std::uint8_t*>(mapping), size};
    return true;
}

void ZQKVDataStream::Close()
{
    if (m_file >= 0)
    {
        Map(0);
        close(m_file);
    }
    m_file = -1;
    m_isOpen = false;
    m_bytes = {};
}

bool ZQKVDataStream::Replace(const std::string& fileName, std::span<const std::uint8_t> bytes)
{
    const int old = OpenExclusive(fileName);
    if (old < 0) return false;
    const bool isDone = Files::Write(fileName, {reinterpret_cast<const char*>(bytes.data()), bytes.size()});
    close(old);
    return isDone;
}
