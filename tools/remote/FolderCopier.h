#pragma once

#include <filesystem>
#include <map>
#include <optional>
#include <string>

// Keeps a copy of a folder for each state that it goes through. It compares contents, because stores are memory-mapped:
// writing to them changes neither their size nor, reliably, their time stamp.
class FolderCopier
{
public:
    FolderCopier(std::filesystem::path folder, std::filesystem::path copies);
    ~FolderCopier();

    // The new copy, if the folder has changed since the last call. The first call always makes one.
    std::optional<std::string> CopyIfChanged();

private:
    class KnownFile;
    bool HasChanged();

    std::filesystem::path m_folder, m_copies;
    std::map<std::string, KnownFile> m_files; // by path
    bool m_hasCopied = false;
};

// A new, empty folder that is removed with this object.
class TemporaryFolder
{
public:
    TemporaryFolder() : m_path(MakeIn(std::filesystem::temp_directory_path())) {}
    ~TemporaryFolder() { std::filesystem::remove_all(m_path); }
    TemporaryFolder(const TemporaryFolder&) = delete;
    TemporaryFolder& operator=(const TemporaryFolder&) = delete;

    const std::string& Path() const { return m_path; }
    static std::string MakeIn(const std::filesystem::path& parent);

private:
    std::string m_path;
};
