#include "FolderCopier.h"

#include "engine/system/Files.h"

#include <cstdlib>

namespace
{
// An installed asset pack is too large to be read in every frame, and its files are only ever replaced.
std::string Fingerprint(const std::filesystem::directory_entry& file)
{
    constexpr std::uintmax_t LargeFile = 16 << 10;
    if (file.path().extension() == ".ndb" || file.file_size() < LargeFile) return Files::Read(file.path()).value_or("");
    return std::to_string(file.file_size()) + " " + std::to_string(file.last_write_time().time_since_epoch().count());
}
} // namespace

std::optional<std::string> FolderCopier::CopyIfChanged()
{
    Contents now = Read();
    if (now == m_last) return std::nullopt;
    m_last = std::move(now);
    std::string copy = TemporaryFolder::MakeIn(m_copies);
    std::filesystem::copy(m_folder, copy, std::filesystem::copy_options::recursive);
    return copy;
}

FolderCopier::Contents FolderCopier::Read() const
{
    Contents contents;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(m_folder))
        if (entry.is_regular_file()) contents[entry.path()] = Fingerprint(entry);
    return contents;
}

std::string TemporaryFolder::MakeIn(const std::filesystem::path& parent)
{
    std::string path = parent / "velkomarun-XXXXXX";
    if (!mkdtemp(path.data())) throw std::system_error(errno, std::generic_category(), path);
    return path;
}
