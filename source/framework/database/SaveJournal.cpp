#include "framework/database/SaveJournal.h"

#include "engine/system/Files.h"
#include "framework/database/ZQKVDatabaseDebug.h"

#include <fcntl.h>
#include <libdeflate.h>
#include <sys/stat.h>

#include <algorithm>
#include <cerrno>
#include <cstring>
#include <filesystem>

using EntryText::Put, EntryText::Take, EntryText::TakeText;

// An entry begins with this. Numbers go up for as long as the file is there, so what is left of older entries behind the
// last one isn't taken for the next. Without a length, it is the mark of a journal that has been folded.
struct SaveJournal::Head
{
    std::uint64_t number = 0;
    std::uint32_t length = 0, checksum = 0;
};

namespace
{
constexpr const char* JournalName = "/journal";

// The list is never destroyed, because some stores outlive static destructors.
std::vector<std::weak_ptr<SaveJournal>>& Known()
{
    static auto& journals = *new std::vector<std::weak_ptr<SaveJournal>>;
    return journals;
}

std::uint32_t Checksum(std::string_view text) { return libdeflate_crc32(0, text.data(), text.size()); }

std::string_view TextOf(std::span<const std::uint8_t> bytes)
{
    return {reinterpret_cast<const char*>(bytes.data()), bytes.size()};
}

bool IsFolder(const std::string& file)
{
    std::error_code error;
    return std::filesystem::is_directory(file, error);
}

// None for what is there, but can't be read now. What is no file at all is moved aside, because the store takes its place.
std::optional<std::string> ReadWhatIsThere(const std::string& file)
{
    if (IsFolder(file)) Files::Rename(file, file + ".folder");
    return Files::IsMissing(file) ? "" : Files::Read(file);
}

// A step may change any of them, so none is used while one can't be read.
bool CanReadStores(const std::string& folder)
{
    return std::ranges::all_of(Files::List(folder), [&](const std::string& name) {
        const std::string file = folder + "/" + name;
        return !name.ends_with(".ndb") || IsFolder(file) || ReadWhatIsThere(file); // a folder is for its store to find
    });
}

bool WriteWhole(const std::string& file, std::string_view bytes)
{
    OpenFile open(file, O_WRONLY | O_CREAT);
    if (!open.IsOpen()) return Files::Write(file, bytes); // it belongs to another user, but the folder may be ours
    const bool isDone = open.Write(0, bytes) && open.Cut(std::ssize(bytes)) && open.Sync();
    Files::NoteChange();
    return isDone;
}
} // namespace

// ---- opening

SaveJournal::SaveJournal(std::string folder) : m_folder(std::move(folder))
{
    OpenFiles();
    m_isUsable = (!m_file.IsOpen() || m_file.Lock()) && CanReadStores(m_folder) && ReadEntries();
    if (!m_isUsable) return;
    Fold();
    ReserveRoom();
}

bool SaveJournal::OpenFiles()
{
    const std::string path = m_folder + JournalName;
    if (!m_place.IsOpen() && Files::MakeFolder(m_folder)) m_place = OpenFile(m_folder, O_RDONLY | O_DIRECTORY);
    if (!IsInPlace()) return false;
    m_file = OpenFile(path, O_RDWR | O_CREAT, OpenFile::ForOwner);
    const int why = errno;
    if (m_file.IsOpen()) return true;
    // Like a store, one that can only be read is replaced: it belongs to another user, but the folder may be ours.
    const std::optional<std::string> entries = ReadWhatIsThere(path); // "" behind a link that leads nowhere
    if (entries && Files::WritePrivate(path, *entries)) m_file = OpenFile(path, O_RDWR);
    errno = why;
    return m_file.IsOpen();
}

// False once another drive has been mounted over the folder: what can be seen there now is another save.
bool SaveJournal::IsInPlace() const
{
    struct stat ours = {}, seen = {};
    return fstat(m_place.Number(), &ours) == 0 && stat(m_folder.c_str(), &seen) == 0 && ours.st_dev == seen.st_dev &&
           ours.st_ino == seen.st_ino;
}

// Room that it can count on when the disk becomes full. It is folded when half of that is used, so that the next entry fits.
// What a failed try has got is kept: on a disk that something else fills, each start would else find less, until no entry fits.
void SaveJournal::ReserveRoom()
{
    constexpr std::int64_t MostRoom = 256 << 10, LeastRoom = 4 << 10;
    std::int64_t room = MostRoom;
    while (m_file.IsOpen() && !m_file.Reserve(room) && room > LeastRoom) room /= 2;
    m_longEnd = room / 2;
}

std::vector<std::shared_ptr<SaveJournal>> SaveJournal::All()
{
    std::vector<std::shared_ptr<SaveJournal>> all;
    for (const std::weak_ptr<SaveJournal>& known : Known())
        if (auto journal = known.lock()) all.push_back(std::move(journal));
    return all;
}

std::shared_ptr<SaveJournal> SaveJournal::Of(const std::string& folder)
{
    for (const std::shared_ptr<SaveJournal>& open : All())
        if (open->m_folder == folder) return open;
    auto journal = std::make_shared<SaveJournal>(folder);
    if (!journal->m_isUsable) return nullptr;
    std::erase_if(Known(), [](const auto& known) { return known.expired(); });
    Known().push_back(journal);
    return journal;
}

// False when it, or a store that it has changed, can't be read now. Then it stays as it is.
bool SaveJournal::ReadEntries()
{
    const std::string path = m_folder + JournalName;
    const std::optional<std::string> text = ReadWhatIsThere(path);
    if (!text) return false;
    std::string_view rest = *text;
    for (Head head; rest.size() >= sizeof head;)
    {
        std::memcpy(&head, rest.data(), sizeof head);
        if (m_end > 0 && head.number != m_next) break;
        m_next = head.number;
        if (head.length == 0) break;
        const std::string_view changes = rest.substr(sizeof head, head.length);
        if (changes.size() != head.length || Checksum(changes) != head.checksum) break;
        if (!ReadChanges(changes)) return false;
        m_next++;
        rest.remove_prefix(sizeof head + head.length);
        m_end = static_cast<std::int64_t>(text->size() - rest.size());
    }
    // Behind a torn entry or a mark there may be a whole one, which mustn't follow the next.
    if (m_file.IsOpen() && !m_file.Cut(m_end)) Log::Warning("Can't shorten " + path);
    return true;
}

bool SaveJournal::ReadChanges(std::string_view entry)
{
    try
    {
        while (!entry.empty())
        {
            const std::string name(TakeText(entry, Take<std::uint8_t>(entry)));
            if (name.find('/') != name.npos) throw std::invalid_argument("it names a file elsewhere");
            Store* const store = Find(name);
            if (!store) return false;
            store->bytes.TakeChanges(entry);
            store->isAhead = true;
        }
    }
    catch (const std::exception& error)
    {
        Log::Error("The journal in " + m_folder + " is damaged: " + error.what());
    }
    return true;
}

// Null for one that can't be read now.
SaveJournal::Store* SaveJournal::Find(const std::string& name)
{
    if (const auto found = m_stores.find(name); found != m_stores.end()) return &found->second;
    const std::string file = m_folder + "/" + name;
    const std::optional<std::string> text = ReadWhatIsThere(file);
    if (!text) return nullptr;
    const StoreBytes bytes({reinterpret_cast<const std::uint8_t*>(text->data()), text->size()});
    return &m_stores.emplace(name, Store{.file = file, .bytes = bytes}).first->second;
}

std::pair<std::shared_ptr<SaveJournal>, StoreBytes*> SaveJournal::Open(const std::string& file)
{
    const std::filesystem::path path(file);
    std::shared_ptr<SaveJournal> journal = Of(path.has_parent_path() ? path.parent_path() : ".");
    Store* const store = journal ? journal->Find(path.filename()) : nullptr;
    if (!store || std::exchange(store->isOpen, true)) return {};
    return {std::move(journal), &store->bytes};
}

bool SaveJournal::Close(const StoreBytes& bytes)
{
    const bool isSaved = Append();
    if (!Fold()) Log::Warning("The journal in " + m_folder + " can't be folded yet");
    for (auto& [name, store] : m_stores)
        if (&store.bytes == &bytes) store.isOpen = false;
    // One with unsaved changes stays until they are saved with those of the others, because they may belong to one step.
    std::erase_if(m_stores, [](const auto& entry) {
        const Store& store = entry.second;
        return !store.isOpen && !store.isAhead && !store.bytes.HasChanged();
    });
    return isSaved;
}

// ---- saving

bool SaveJournal::HasUnsaved() const
{
    return std::ranges::any_of(m_stores, [](const auto& store) { return store.second.bytes.HasChanged(); });
}

bool SaveJournal::Append()
{
    if (!HasUnsaved()) return true;

    std::string entry(sizeof(Head), '\0');
    for (const auto& [name, store] : m_stores)
    {
        if (!store.bytes.HasChanged()) continue;
        Put(entry, static_cast<std::uint8_t>(name.size()));
        entry += name;
        store.bytes.PutChanges(entry);
    }
    const std::string_view changes = std::string_view(entry).substr(sizeof(Head));
    const Head head{m_next, static_cast<std::uint32_t>(changes.size()), Checksum(changes)};
    std::memcpy(entry.data(), &head, sizeof head);

    const bool isSaved = (m_file.IsOpen() || OpenFiles()) && m_file.Write(m_end, entry);
    if (!isSaved && m_isSaving) Log::Error("Can't write " + m_folder + JournalName + ": " + std::strerror(errno));
    m_isSaving = isSaved;
    if (!isSaved) return false;
    m_next++;
    m_end += std::ssize(entry);
    for (auto& [name, store] : m_stores)
    {
        store.isAhead |= store.bytes.HasChanged();
        store.bytes.ForgetChanges();
    }
    Files::NoteChange();
    return true;
}

// Writes the stores' files, and begins the journal anew. After a death in between the next start does it again: the entries
// change nothing in a file that has them already.
bool SaveJournal::Fold()
{
    if (m_end == 0) return true;
    if (HasUnsaved() || !IsInPlace() || !SyncFile()) return false;
    for (const auto& [name, store] : m_stores)
        if (store.isAhead && !WriteWhole(store.file, TextOf(store.bytes.All()))) return false;
    if (!m_place.Sync()) return false; // it has the new files' names

    const Head anew{.number = m_next};
    if (!m_file.Write(0, {reinterpret_cast<const char*>(&anew), sizeof anew})) return false;
    m_file.Sync(); // before an entry is written over the old ones
    Files::NoteChange();
    m_end = m_synced = 0;
    m_hasLostEntries = false;
    for (auto& [name, store] : m_stores) store.isAhead = false;
    std::erase_if(m_stores, [](const auto& store) { return !store.second.isOpen; });
    return true;
}

void SaveJournal::EndStep()
{
    for (const std::shared_ptr<SaveJournal>& journal : All())
        if (journal->m_isSaving) journal->Append();
}

bool SaveJournal::TryAgain()
{
    bool isSaved = true;
    for (const std::shared_ptr<SaveJournal>& journal : All())
    {
        isSaved &= journal->Append();
        if (journal->m_end < journal->m_longEnd || !journal->Fold()) journal->SyncLater();
    }
    return isSaved;
}

// The disk may take as long as several frames.
void SaveJournal::SyncLater()
{
    using namespace std::chrono_literals;
    if (m_synced == m_end || (m_sync.valid() && m_sync.wait_for(0s) == std::future_status::timeout)) return;
    if (m_sync.valid()) m_hasLostEntries |= !m_sync.get();
    m_synced = m_end;
    m_sync = std::async([this] { return m_file.Sync(); }); // where no thread is left, the next call does it
}

bool SaveJournal::SyncEntries()
{
    if (m_sync.valid()) m_hasLostEntries |= !m_sync.get();
    m_synced = m_end;
    return SyncFile() && !m_hasLostEntries;
}

bool SaveJournal::SyncFile()
{
    const bool isSynced = m_file.Sync();
    m_hasLostEntries |= !isSynced;
    return isSynced;
}

bool SaveJournal::SyncToDisk()
{
    const std::vector<std::shared_ptr<SaveJournal>> journals = All();
    bool isOnDisk = !journals.empty(); // another process may have the stores, and then nothing is saved
    for (const std::shared_ptr<SaveJournal>& journal : journals)
        isOnDisk &= journal->Append() && (journal->SyncEntries() || journal->Fold());
    return isOnDisk;
}
