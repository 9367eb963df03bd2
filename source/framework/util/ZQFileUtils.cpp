/*
 * Copies a folder straight into its target or, to replace an old version, first into a ".new"
 * folder beside it.
 */
#include "framework/util/ZQFileUtils.h"

#include "engine/base/Log.h"
#include "engine/system/Files.h"

#include <filesystem>

bool ZQFileUtils::CopyDirectory(const std::string& sPath, const std::string& dPath, CopyOptions options)
{
    namespace fs = std::filesystem;
    const std::string target = options.removeOldVersion ? dPath + ".new" : dPath;
    std::error_code error;
    // For a plain file is_directory is false without an error, so the branch below supplies one.
    if (fs::is_directory(sPath, error) && Files::MakeFolder(target))
        fs::copy(sPath, target, fs::copy_options::recursive | fs::copy_options::overwrite_existing, error);
    else if (!error)
        error = std::make_error_code(std::errc::not_a_directory);

    if (options.removeOldVersion && !error && Files::Remove(dPath)) fs::rename(target, dPath, error);
    // Clears a partial copy after a failure; after the rename nothing has this name.
    if (options.removeOldVersion) Files::Remove(target);
    if (error) Log::Error("Can't copy " + sPath + " to " + dPath + ": " + error.message());
    return !error;
}
