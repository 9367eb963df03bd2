#include "asleep/framework/ZQFileUtils.h"

#include "engine/base/Log.h"
#include "engine/system/Files.h"

#include <filesystem>

namespace
{
namespace fs = std::filesystem;

void CopyTree(const fs::path& from, const fs::path& to)
{
    if (!fs::is_directory(from)) throw std::system_error(std::make_error_code(std::errc::not_a_directory));
    fs::create_directories(to);
    fs::copy(from, to, fs::copy_options::recursive | fs::copy_options::overwrite_existing);
}

// Copies into a staging directory beside the destination, then swaps the two by renaming.
void ReplaceTree(const fs::path& from, const fs::path& to)
{
    // Without its trailing separator, or the staging directory would lie inside the destination.
    fs::path target = fs::absolute(to).lexically_normal();
    if (!target.has_filename()) target = target.parent_path();
    const fs::path staging = target.string() + ".copying", copy = staging / "new", old = staging / "old";

    fs::remove_all(staging);
    try
    {
        CopyTree(from, copy);
        if (fs::exists(target)) fs::rename(target, old);
        fs::rename(copy, target);
    }
    catch (const std::system_error&)
    {
        if (fs::exists(old)) fs::rename(old, target);
        fs::remove_all(staging);
        throw;
    }
    fs::remove_all(staging);
}
} // namespace

namespace ZQFileUtils
{
std::string GetFileName(std::string_view sfile)
{
    const std::size_t backslash = sfile.rfind('\\');
    return std::string(backslash == sfile.npos ? sfile : sfile.substr(backslash));
}

std::string GetFileName(std::string_view sPath, std::string_view sfile)
{
    const std::size_t root = sfile.rfind(sPath);
    return std::string(root == sfile.npos ? sfile : sfile.substr(root + sPath.size()));
}

std::string GetDirName(std::string_view sfile)
{
    const std::size_t separator = sfile.find_last_of("/\\");
    return std::string(separator == 0 ? sfile : sfile.substr(0, separator));
}

bool DeleteFiles(const std::string& dir)
{
    std::error_code error;
    const bool isEmpty = fs::directory_iterator(dir, error) == fs::directory_iterator();
    if (error) Log::Error("Can't delete " + dir + ": " + error.message());
    return !error && (isEmpty || Files::Remove(dir));
}

bool ClearDirectory(const std::string& path) { return !Files::Exists(path) || DeleteFiles(path); }

bool CopyDirectory(const std::string& sPath, const std::string& dPath, CopyOptions options)
{
    try
    {
        options.removeOldVersion ? ReplaceTree(sPath, dPath) : CopyTree(sPath, dPath);
        return true;
    }
    catch (const std::system_error& error)
    {
        Log::Error("Can't copy " + sPath + " to " + dPath + ": " + error.code().message());
        return false;
    }
}
} // namespace ZQFileUtils
