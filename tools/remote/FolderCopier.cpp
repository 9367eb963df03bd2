#include "FolderCopier.h"

#include "engine/system/MappedFile.h"

#include <sys/stat.h>

#include <cstdlib>

// A file as it was at the last look. It is compared in place, in every frame; while it is mapped, no other file can get
// its inode.
class FolderCopier::KnownFile
{
public:
    // Since the last call.
    bool HasChanged(const std::string& path)
    {
        struct stat now = {};
        stat(path.c_str(), &now);
        const auto identity = [](const struct stat& about) { return std::pair(about.st_ino, about.st_size); };
        const auto time = [](const struct stat& about) {
            return std::pair(about.st_mtim.tv_sec, about.st_mtim.tv_nsec);
        };
        const struct stat before = std::exchange(m_about, now);
        const bool isSameFile = identity(now) == identity(before);
        // An installed asset pack is too large to be read in every frame, and its files are only ever replaced.
        constexpr off_t LargeFile = 16 << 10;
        if (now.st_size >= LargeFile && !path.ends_with(".ndb")) return !isSameFile || time(now) != time(before);

        if (!isSameFile || !m_now) m_now.emplace(path);
        if (isSameFile && m_now->Bytes() == m_before) return false;
        m_before = m_now->Bytes();
        return true;
    }

private:
    struct stat m_about = {};
    std::optional<MappedFile> m_now;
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
