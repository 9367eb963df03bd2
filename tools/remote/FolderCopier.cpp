#include "FolderCopier.h"

#include "engine/system/Files.h"

#include <cstdlib>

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
        if (entry.is_regular_file()) contents[entry.path()] = Files::Read(entry.path()).value_or("");
    return contents;
}

std::string TemporaryFolder::MakeIn(const std::filesystem::path& parent)
{
    std::string path = parent / "velkomarun-XXXXXX";
    if (!mkdtemp(path.data())) throw std::system_error(errno, std::generic_category(), path);
    return path;
}
