#pragma once

#include <cerrno>
#include <cstdlib>
#include <filesystem>
#include <string>
#include <system_error>

// A new, empty folder that is removed with this object.
class TemporaryFolder
{
public:
    TemporaryFolder() : m_path(MakeIn(std::filesystem::temp_directory_path())) {}
    ~TemporaryFolder() { std::filesystem::remove_all(m_path); }
    TemporaryFolder(const TemporaryFolder&) = delete;
    TemporaryFolder& operator=(const TemporaryFolder&) = delete;

    const std::string& Path() const { return m_path; }

    static std::string MakeIn(const std::filesystem::path& parent)
    {
        std::string path = parent / "velkomarun-XXXXXX";
        if (!mkdtemp(path.data())) throw std::system_error(errno, std::generic_category(), path);
        return path;
    }
    static std::string CopyTo(const std::filesystem::path& parent, const std::filesystem::path& folder)
    {
        std::string copy = MakeIn(parent);
        std::filesystem::copy(folder, copy, std::filesystem::copy_options::recursive);
        return copy;
    }

private:
    std::string m_path;
};
