/*
 * Reads, writes and manages files by path, and remembers which ones were there but couldn't be
 * read. Read keeps that shared set up to date, and the writing functions consult it before they
 * replace anything. New content normally goes to a sibling that is renamed over the old file; only
 * WriteOver works in place. Changes are announced through NoteChange once they are made.
 */
#include "engine/system/Files.h"

#include "engine/base/Log.h"
#include "engine/system/OpenFile.h"

#include <cerrno>
#include <cstring>
#include <fcntl.h>
#include <filesystem>
#include <map>
#include <mutex>
#include <set>
#include <sys/stat.h>
#include <unistd.h>

namespace
{
bool Report(const std::string& what, const std::string& path, const char* why)
{
    Log::Error("Can't " + what + " " + path + ": " + why);
    return false;
}

// While the disk is full or read-only, the same files fail again and again, and one line about each is enough. Returns
// `isWritten`.
bool ReportOnce(bool isWritten, const std::string& path, int why)
{
    static std::map<std::string, int> reported;
    static std::mutex mutex;
    const std::lock_guard lock(mutex);
    // A path seen for the first time starts at 0, so its first error differs and is logged. The
    // same error again is silent, another one is logged, and a success forgets the path, so that a
    // later failure is news again.
    if (isWritten)
        reported.erase(path);
    else if (std::exchange(reported[path], why) != why)
        Report("write", path, std::strerror(why));
    return isWritten;
}

bool MeansMissing(int why) { return why == ENOENT || why == ENOTDIR; }

// The files that are there, but couldn't be read. The set is never destroyed, because some stores outlive static destructors.
struct Unread
{
    static Unread& Files()
    {
        static auto& unread = *new Unread;
        return unread;
    }
    void Note(const std::string& file, bool isUnread)
    {
        const std::lock_guard lock(m_mutex);
        m_files.erase(file);
        if (isUnread) m_files.insert(file);
    }
    bool Has(const std::string& file)
    {
        const std::lock_guard lock(m_mutex);
        return m_files.contains(file);
    }

private:
    std::set<std::string> m_files;
    std::mutex m_mutex;
};
} // namespace

std::optional<std::string> Files::ReadIfThere(const std::string& file)
{
    // Only a file that is surely missing skips the log; any other trouble goes on to Read, which
    // reports it.
    return IsMissing(file) ? std::nullopt : Read(file);
}

std::optional<std::string> Files::Read(const std::string& file)
{
    const OpenFile open(file, O_RDONLY);
    struct stat about = {};
    if (open.IsOpen()) fstat(open.Number(), &about); // its size is only a guess: system files pretend to be empty
    std::string bytes;
    // 1 only lets the loop start. When the file didn't open, -1 skips the loop and leaves errno as
    // the reason.
    ssize_t count = open.IsOpen() ? 1 : -1;
    for (std::size_t filled = 0; count > 0; filled += std::max<ssize_t>(count, 0))
    {
        constexpr std::size_t SmallestBlock = 4096;
        // One byte more than the size lets the end be found without growing: for 100 bytes the
        // buffer has 101, the first read fills 100, and the second has room for 1 and returns 0. A
        // file that claims to be empty starts with 4096 and grows whenever the buffer is full.
        if (filled == bytes.size())
            bytes.resize(filled == 0 && about.st_size > 0 ? about.st_size + 1 : filled + SmallestBlock);
        do count = read(open.Number(), bytes.data() + filled, bytes.size() - filled);
        while (count < 0 && errno == EINTR);
        if (count == 0) bytes.resize(filled);
    }
    const int why = count == 0 ? 0 : errno;
    // A success clears the mark. A missing file isn't marked either, so that it can be created.
    Unread::Files().Note(file, why != 0 && why != EISDIR && !MeansMissing(why));
    if (why == 0) return bytes;
    Report("read", file, std::strerror(why));
    return std::nullopt;
}

static bool WriteAtomically(const std::string& file, std::string_view bytes, Files::Outlives what, unsigned access)
{
    const bool isForPhone = what == Files::Outlives::Phone;
    // A marked file may hold data that nobody has seen, so it isn't replaced. If it has vanished
    // since, there is nothing to lose and the write goes on.
    if (Unread::Files().Has(file) && !Files::IsMissing(file)) return ReportOnce(false, file, EACCES);
    const std::string sibling = file + ".new";
    unlink(sibling.c_str()); // a crash may have left one, with another access
    OpenFile open(sibling, O_WRONLY | O_CREAT | O_TRUNC, access);
    // The chain stops at the first failure, so the old file is replaced only after all bytes are
    // written and the sibling is closed. The sync must come before the rename, or a power cut
    // could leave the new name with incomplete content.
    const bool isWritten = open.IsOpen() && open.Write(0, bytes) && (!isForPhone || open.Sync()) && open.Close() &&
                           rename(sibling.c_str(), file.c_str()) == 0;
    // Kept now, because the unlink below can change errno.
    const int why = errno;
    if (!isWritten) unlink(sibling.c_str());
    if (!ReportOnce(isWritten, file, why)) return false;
    // The rename is durable once the folder is synced.
    if (isForPhone) OpenFile(std::filesystem::path(file).parent_path() / ".", O_RDONLY | O_DIRECTORY).Sync();
    // Comes last, because the callback may end the game here, and the file must be complete by
    // then.
    Files::NoteChange();
    return true;
}

bool Files::Write(const std::string& file, std::string_view bytes, Outlives what)
{
    return WriteAtomically(file, bytes, what, OpenFile::ForAll);
}

bool Files::WritePrivate(const std::string& file, std::string_view bytes)
{
    return WriteAtomically(file, bytes, Outlives::Phone, OpenFile::ForOwner);
}

bool Files::WriteOver(const std::string& file, std::string text)
{
    OpenFile open(file, O_RDWR); // some disks can't reserve room without reading
    if (!open.IsOpen() || Unread::Files().Has(file)) return false;
    const std::int64_t length = open.Length();
    // Reserving may have lengthened the file before it failed, so it is cut back to its old
    // length.
    if (!open.Reserve(std::ssize(text))) // or a longer text could replace the old one by half
    {
        open.Cut(length);
        return false;
    }
    // The file never gets shorter: a text of 10 bytes over an old one of 25 is followed by 15
    // blanks, so nothing of the old text remains.
    text.resize(std::max<std::size_t>(text.size(), length), ' ');
    const bool isWritten = open.Write(0, text) && open.Sync();
    // Also called after a failed write, since the file may have changed in part.
    NoteChange();
    return isWritten;
}

bool Files::Exists(const std::string& path)
{
    struct stat about = {};
    return stat(path.c_str(), &about) == 0;
}

bool Files::IsMissing(const std::string& path)
{
    struct stat about = {};
    // Not the opposite of Exists: when a folder above may not be searched, both are false. A link
    // that leads nowhere counts as missing, because stat follows it.
    return stat(path.c_str(), &about) != 0 && MeansMissing(errno);
}

bool Files::IsLink(const std::string& path)
{
    std::error_code error;
    return std::filesystem::is_symlink(path, error);
}

std::vector<std::string> Files::List(const std::string& folder)
{
    std::vector<std::string> names;
    std::error_code error;
    // An error ends the loop, and the names found so far are returned.
    for (std::filesystem::directory_iterator entry(folder, error), end; !error && entry != end; entry.increment(error))
        names.push_back(entry->path().filename());
    std::ranges::sort(names);
    return names;
}

bool Files::MakeFolder(const std::string& folder)
{
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    // create_directories also returns false for a folder that is already there, so only the error
    // tells a failure.
    return ReportOnce(!error, folder, error.value());
}

std::uintmax_t Files::RoomIn(const std::string& folder)
{
    std::error_code error;
    // On an error every member is the largest number, so the result is then roomLeft.
    const std::filesystem::space_info space = std::filesystem::space(folder, error);
    const bool isKnown = space.capacity > 0; // some mounted folders say 0 of everything
    return std::min<std::uintmax_t>(isKnown ? space.available : OpenFile::Unlimited, OpenFile::roomLeft);
}

bool Files::Rename(const std::string& from, const std::string& to)
{
    if (rename(from.c_str(), to.c_str()) != 0) return Report("rename", from, std::strerror(errno));
    NoteChange();
    return true;
}

bool Files::Remove(const std::string& path)
{
    std::error_code error;
    // "saves/" becomes "saves". For a path of slashes only, npos + 1 is 0 and the path becomes
    // empty, so the root is never removed.
    const std::string itself = path.substr(0, path.find_last_not_of('/') + 1); // "link/" is what the link leads to
    const bool wasThere = std::filesystem::remove_all(itself, error) > 0;
    // Must be tested before wasThere, which is also true after an error: remove_all then returns
    // the largest number.
    if (error) return Report("remove", path, error.message().c_str());
    if (wasThere) NoteChange();
    return true;
}
