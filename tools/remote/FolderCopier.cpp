#include "FolderCopier.h"

#include <sys/mman.h>
#include <sys/stat.h>

#include <cstdlib>
#include <fcntl.h>
#include <unistd.h>

// A file as it was at the last look. It is compared in place, in every frame, through a mapping of its own; while that
// lives, no other file can get this one's inode.
class FolderCopier::KnownFile
{
public:
    KnownFile() = default;
    KnownFile(const KnownFile&) = delete;
    ~KnownFile() { Unmap(); }

    // Since the last call.
    bool HasChanged(const std::string& path)
    {
        struct stat now = {};
        stat(path.c_str(), &now);
        const bool isSameFile = now.st_ino == m_about.st_ino && now.st_size == m_about.st_size;
        const bool isSameTime =
            now.st_mtim.tv_sec == m_about.st_mtim.tv_sec && now.st_mtim.tv_nsec == m_about.st_mtim.tv_nsec;
        m_about = now;
        if (IsOnlyReplaced(path)) return !isSameFile || !isSameTime;
        if (!isSameFile) Map(path);
        if (isSameFile && m_bytes == m_before) return false;
        m_before = m_bytes;
        return true;
    }

private:
    // An installed asset pack is too large to be read in every frame, and its files are only ever replaced.
    bool IsOnlyReplaced(const std::string& path) const
    {
        constexpr off_t LargeFile = 16 << 10;
        return m_about.st_size >= LargeFile && !path.ends_with(".ndb");
    }

    void Map(const std::string& path)
    {
        Unmap();
        if (m_about.st_size == 0) return;
        const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
        void* const bytes = mmap(nullptr, m_about.st_size, PROT_READ, MAP_SHARED, file, 0);
        const int why = errno;
        close(file);
        if (bytes == MAP_FAILED) throw std::system_error(why, std::generic_category(), path);
        m_bytes = {static_cast<const char*>(bytes), static_cast<std::size_t>(m_about.st_size)};
    }

    void Unmap()
    {
        if (!m_bytes.empty()) munmap(const_cast<char*>(m_bytes.data()), m_bytes.size());
        m_bytes = {};
    }

    struct stat m_about = {};
    std::string_view m_bytes; // as they are now
    std::string m_before;
};

FolderCopier::FolderCopier(std::filesystem::path folder, std::filesystem::path copies)
    : m_folder(std::move(folder)), m_copies(std::move(copies))
{
}

FolderCopier::~FolderCopier() = default;

std::optional<std::string> FolderCopier::CopyIfChanged()
{
    if (!HasChanged() && m_hasCopied) return std::nullopt;
    m_hasCopied = true;
    std::string copy = TemporaryFolder::MakeIn(m_copies);
    std::filesystem::copy(m_folder, copy, std::filesystem::copy_options::recursive);
    return copy;
}

bool FolderCopier::HasChanged()
{
    bool hasChanged = false;
    std::map<std::string, KnownFile> before = std::exchange(m_files, {});
    for (const auto& entry : std::filesystem::recursive_directory_iterator(m_folder))
    {
        if (!entry.is_regular_file()) continue;
        auto known = before.extract(entry.path());
        KnownFile& file = known ? m_files.insert(std::move(known)).position->second : m_files[entry.path()];
        hasChanged |= file.HasChanged(entry.path());
    }
    return hasChanged || !before.empty(); // what is left there has been removed
}

std::string TemporaryFolder::MakeIn(const std::filesystem::path& parent)
{
    std::string path = parent / "velkomarun-XXXXXX";
    if (!mkdtemp(path.data())) throw std::system_error(errno, std::generic_category(), path);
    return path;
}
