/*
 * Simulates pack downloads by copying folders from the store to the device at a set speed.
 * SetFolders must come first, as the other paths are built from its two folders. DownloadPack
 * starts Copy, which fills a folder with the unfinished suffix and renames it at the end, so a
 * folder under the pack's own name is a finished one. An entry in m_downloads lasts as long as its
 * download. Success sends no message: IsPackReady tells it, while a failure is reported to the
 * receiver.
 */
#include "services/ZQPlayAssetDeliveryManager.h"

#include "engine/system/Files.h"
#include "engine/time/Clock.h"
#include "services/Phone.h"

#include <filesystem>

namespace fs = std::filesystem;

namespace
{
// A pack of 1,000,000 bytes takes half a second, or five at the slow speed.
constexpr double BytesPerMillisecond = 2000, SlowBytesPerMillisecond = 200;
constexpr const char* Prefix = "zq_remote_pack_"; // of each pack's name
constexpr const char* Unfinished = ".part";       // suffix of a pack's folder while it downloads

// Paths are relative, so they fit both the store's and the device's folder. A folder that can't be
// read gives an empty list, which Copy treats as a failure.
std::vector<fs::path> FilesOf(const fs::path& folder)
{
    std::vector<fs::path> files;
    std::error_code error;
    for (fs::recursive_directory_iterator file(folder, error), end; !error && file != end; file.increment(error))
        if (file->is_regular_file(error)) files.push_back(file->path().lexically_relative(folder));
    std::ranges::sort(files);
    return files;
}

// What a pack takes of a disk, with some for the game's next saves.
std::uintmax_t RoomFor(const fs::path& folder, const std::vector<fs::path>& files)
{
    // A file of 5000 bytes counts as 5000 / 4096 + 1 = 2 blocks, or 8192 bytes.
    constexpr std::uintmax_t Block = 4096, ForSaves = 1 << 20; // files take whole blocks
    std::uintmax_t room = ForSaves;
    std::error_code error;
    for (const fs::path& file : files) room += (fs::file_size(folder / file, error) / Block + 1) * Block;
    return room;
}

// The art build's fingerprint of a pack's content.
std::optional<std::string> VersionOf(const fs::path& folder) { return Files::ReadIfThere(folder / "version"); }

// Whether a downloaded pack is as the store has it now. A damaged disk may have emptied some of its files.
bool IsCurrent(const fs::path& pack, const fs::path& inStore)
{
    // The version alone isn't enough, as it stays the same when another file is cut short. A file
    // missing from the pack has no valid size and so differs.
    std::error_code error;
    return VersionOf(pack) == VersionOf(inStore) && std::ranges::all_of(FilesOf(inStore), [&](const fs::path& file) {
               const std::uintmax_t size = fs::file_size(inStore / file, error);
               return error || fs::file_size(pack / file, error) == size;
           });
}
} // namespace

void ZQPlayAssetDeliveryManager::SetFolders(std::string store, std::string device)
{
    m_store = std::move(store);
    m_device = std::move(device);
    for (const std::string& pack : Files::List(m_device))
        if (pack.starts_with(Prefix) && !IsCurrent(fs::path(m_device) / pack, fs::path(m_store) / pack))
            Files::Remove(m_device + "/" + pack);
}

void ZQPlayAssetDeliveryManager::SetCallbackGameObjectName(std::string name)
{
    m_receiver = std::move(name);
    ConfirmReceiver();
}

// Waits a frame, so that the message comes after the setter has returned.
Task<> ZQPlayAssetDeliveryManager::ConfirmReceiver()
{
    co_await NextFrame();
    Phone::SendMessage(m_receiver, "OnAndroidSetCallbackGameObjectNameCallback", m_receiver);
}

bool ZQPlayAssetDeliveryManager::IsPackReady(const std::string& packName) const
{
    return !GetPackLocation(packName).empty();
}

std::string ZQPlayAssetDeliveryManager::GetPackLocation(const std::string& packName) const
{
    std::error_code error;
    const fs::path folder = fs::path(m_device) / packName;
    return fs::is_directory(folder, error) ? folder.string() : "";
}

int ZQPlayAssetDeliveryManager::GetDownloadProgressPercentage(const std::string& packName) const
{
    const auto download = m_downloads.find(packName);
    if (download != m_downloads.end()) return download->second.percent;
    return IsPackReady(packName) ? 100 : 0;
}

void ZQPlayAssetDeliveryManager::DownloadPack(const std::string& packName)
{
    Download& download = m_downloads[packName];
    if (download.task.IsOver()) download.task = Copy(packName);
}

// The task ends before its folder goes, or it would write more files there. The game gets no
// message about it.
void ZQPlayAssetDeliveryManager::CancelDownloading(const std::string& packName)
{
    const auto download = m_downloads.find(packName);
    if (download == m_downloads.end()) return;
    download->second.task.End();
    m_downloads.erase(download);
    Files::Remove(m_device + "/" + packName + Unfinished);
}

Task<> ZQPlayAssetDeliveryManager::Copy(std::string packName)
{
    const fs::path from = fs::path(m_store) / packName, to = fs::path(m_device) / packName,
                   unfinished = to.string() + Unfinished;
    const std::vector<fs::path> files = FilesOf(from);
    Files::Remove(unfinished);
    m_isDiskFull = Files::RoomIn(Folders::Player()) < RoomFor(from, files);
    // Even a download that fails at once must wait here: DownloadPack has yet to store the task in
    // the entry that is erased below.
    co_await NextFrame();

    std::error_code error;
    double milliseconds = 0; // to wait. Small files come several in a frame, which may be long
    bool isComplete = !files.empty() && !m_isDiskFull;
    for (std::size_t i = 0; i < files.size() && isComplete; i++)
    {
        const double size = static_cast<double>(fs::file_size(from / files[i], error));
        const bool isSlow = Phone::HowAnswers(Phone::Service::Packs) == Phone::Answers::Late;
        milliseconds += size / (isSlow ? SlowBytesPerMillisecond : BytesPerMillisecond);
        if (milliseconds > 1)
        {
            const double start = Clock::Now();
            co_await Delay(static_cast<int>(milliseconds));
            // Takes off the time that really passed, which may leave a credit. If 1.5 is due and
            // the frame takes 16 ms, -14.5 remains, and the next 31 files of 1000 bytes, at 0.5
            // each, are copied without a wait.
            milliseconds -= (Clock::Now() - start) * 1000;
        }
        while (Phone::HowAnswers(Phone::Service::Packs) == Phone::Answers::Silent) co_await Delay(100);
        // copy_file doesn't create folders, so a file in a subfolder needs this first.
        fs::create_directories((unfinished / files[i]).parent_path(), error);
        isComplete =
            !Phone::Fails(Phone::Service::Packs) && fs::copy_file(from / files[i], unfinished / files[i], error);
        // Counts files, not bytes: of three files, the first gives 33, the second 66.
        m_downloads[packName].percent = static_cast<int>(100 * (i + 1) / files.size());
    }
    if (isComplete) fs::rename(unfinished, to, error);
    m_downloads.erase(packName);
    if (isComplete && !error) co_return;
    // A refusal by the service skips copy_file and sets no error itself, so IsDiskFull lets the
    // game tell it from a disk that can't be written.
    m_isDiskFull |= static_cast<bool>(error); // others have filled it meanwhile
    Files::Remove(unfinished);
    Phone::SendMessage(m_receiver, "OnAndroidPackDownloadFailedCallback", packName);
}
