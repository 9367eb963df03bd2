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

    // Replaces all that is in a folder by a copy of a player's. Installed asset packs are large, and only ever replaced, so
    // links do for them.
    static void CopyPlayer(const std::filesystem::path& from, const std::filesystem::path& to)
    {
        using enum std::filesystem::copy_options;
        std::filesystem::remove_all(to);
        std::filesystem::create_directories(to);
        for (const auto& entry : std::filesystem::directory_iterator(from))
        {
            const std::filesystem::path target = to / entry.path().filename();
            std::error_code error;
            if (target.filename() == "packs") copy(entry, target, recursive | create_hard_links, error);
            if (target.filename() != "packs" || error) copy(entry, target, recursive);
        }
    }

private:
    std::string m_path;
};
