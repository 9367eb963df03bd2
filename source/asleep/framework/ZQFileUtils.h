#pragma once

#include <string>
#include <string_view>

// Path cutting, and recursive copy and delete. File operations return false and log one line when they fail.
namespace ZQFileUtils
{
// From the last backslash on, that one included. A path without one is returned unchanged.
std::string GetFileName(std::string_view sfile);
// What follows the last occurrence of `sPath`; the whole of `sfile` when there is none.
std::string GetFileName(std::string_view sPath, std::string_view sfile);
// What precedes the last slash or backslash. One at the very start doesn't count.
std::string GetDirName(std::string_view sfile);

// Deletes a directory with its contents. One that is already empty stays.
bool DeleteFiles(const std::string& dir);
// The same, but a missing directory is no failure.
bool ClearDirectory(const std::string& path);

struct CopyOptions
{
    bool removeOldVersion = false; // else existing files stay unless they are overwritten
};
// Copies a directory recursively. The old version is removed only once the copy is complete.
bool CopyDirectory(const std::string& sPath, const std::string& dPath, CopyOptions options = {});
} // namespace ZQFileUtils
