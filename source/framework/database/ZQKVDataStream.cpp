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

// When the file isn't open:
constexpr int Unwritable = -1, Locked = -2;

int OpenExclusive(const std::string& fileName)
{
    const std::filesystem::path folder = std::filesystem::path(fileName).parent_path();
    std::error_code error;
    if (!folder.empty()) std::filesystem::create_directories(folder, error);
    if (error) ZQKVDatabaseDebug::LogError("文件夹创建失败:" + folder.string() + ", Exception:" + error.message());
    if (std::filesystem::is_directory(fileName, error)) Files::Rename(fileName, fileName + ".folder");

    const int file = open(fileName.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
    if (file >= 0 && flock(file, LOCK_EX | LOCK_NB) == 0) return file;
    Failed(CannotOpen, fileName);
    if (file >= 0) close(file);
    return file >= 0 ? Locked : Unwritable;
}

// A file that can't be read is kept aside, because Save would replace it.
std::vector<std::uint8_t> ReadWhatIsThere(const std::string& fileName)
{
    if (!Files::Exists(fileName)) return {};
    const std::optional<std::string> bytes = Files::Read(fileName);
    if (bytes) return {bytes->begin(), bytes->end()};
    Files::Rename(fileName, fileName + ".unreadable");
    return {};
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
    : m_name(std::move(fileName)), m_isFile(true), m_isNew(!Files::Exists(m_name)), m_file(OpenExclusive(m_name))
{
    m_isOpen = m_file != Locked;
    if (m_isOpen && !MapFile()) GoOnInMemory(ReadWhatIsThere(m_name));
}

ZQKVDataStream::ZQKVDataStream(std::string name, std::span<const std::uint8_t> bytes)
    : m_name(std::move(name)), m_isOpen(true), m_memory(bytes.begin(), bytes.end()), m_bytes(m_memory)
{
}

void ZQKVDataStream::Append(std::int64_t address, std::span<const std::uint8_t> bytes)
{
    if (IsMapped())
    {
        const std::int64_t before = Length();
        if (WriteAll(m_file, address, bytes) && Map(address + std::ssize(bytes))) return;
        Failed(CannotWrite, m_name);
        if (ftruncate(m_file, before) != 0) Failed(CannotWrite, m_name);
        GoOnInMemory({m_bytes.begin(), m_bytes.end()});
    }
    m_memory.resize(static_cast<std::size_t>(address));
    m_memory.insert(m_memory.end(), bytes.begin(), bytes.end());
    m_bytes = m_memory;
}

bool ZQKVDataStream::Shorten(std::int64_t length)
{
    if (IsMapped()) return (Map(length) && ftruncate(m_file, length) == 0) || Failed(CannotWrite, m_name);
    m_memory.resize(static_cast<std::size_t>(length));
    m_bytes = m_memory;
    return true;
}

void ZQKVDataStream::GoOnInMemory(std::vector<std::uint8_t> bytes)
{
    if (IsMapped()) Map(0);
    m_memory = std::move(bytes);
    m_bytes = m_memory;
    m_isUnsaved = true;
}

bool ZQKVDataStream::Save()
{
    if (!m_isUnsaved) return true;
    const std::string folder = std::filesystem::path(m_name).parent_path();
    if (!folder.empty() && !Files::MakeFolder(folder)) return false;
    if (!Files::Write(m_name, {reinterpret_cast<const char*>(m_bytes.data()), m_bytes.size()})) return false;

    // The name now belongs to another file than the one that was locked.
    if (m_file >= 0) close(m_file);
    m_file = OpenExclusive(m_name);
    m_bytes = {};
    m_isUnsaved = !MapFile();
    if (m_isUnsaved)
        m_bytes = m_memory;
    else
        m_memory.clear();
    return !m_isUnsaved;
}

bool ZQKVDataStream::MapFile()
{
    struct stat about;
    return m_file >= 0 && fstat(m_file, &about) == 0 && Map(about.st_size);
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
    Save();
    if (IsMapped()) Map(0);
    if (m_file >= 0) close(m_file);
    m_file = Unwritable;
    m_isOpen = m_isUnsaved = false;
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
