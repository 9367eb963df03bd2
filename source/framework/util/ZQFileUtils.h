#pragma once

#include <string>

namespace ZQFileUtils
{
struct CopyOptions
{
    bool removeOldVersion = false; // else what is there already stays, but for files of the same name
};
// Copies a folder with all in it. False, and one line in the log, when not all of it could be copied; an old version is
// only removed for a whole new one.
bool CopyDirectory(const std::string& sPath, const std::string& dPath, CopyOptions options = {});
} // namespace ZQFileUtils
