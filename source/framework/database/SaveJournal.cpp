#include "framework/database/SaveJournal.h"

#include "engine/system/Files.h"
#include "framework/database/ZQKVDatabaseDebug.h"

#include <fcntl.h>
#include <libdeflate.h>
#include <unistd.h>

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
constexpr std::int64_t LongJournal = 256 << 10;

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

// What is no readable file is kept aside, because saving the store would replace it.
StoreBytes ReadWhatIsThere(const std::string& file)
{
    if (!Files::Exists(file)) return {};
    std::error_code error;
    const bool isFolder = std::filesystem::is_directory(file, error);
    const std::optional<std::string> bytes = isFolder ? std::nullopt : Files::Read(file);
    if (bytes) return StoreBytes({reinterpret_cast<const std::uint8_t*>(bytes->data()), bytes->size()});
    Files::Rename(file, file + (isFolder ? ".folder" : ".unreadable"));
    return {};
}

bool WriteWhole(const std::string& file, std::string_view bytes)
{
    OpenFile open(file, O_WRONLY | O_CREAT);
    if (!open.IsOpen()) return Files::Write(file, bytes); // it belongs to another user, but the folder may be ours
    const bool isDone = open.Write(0, bytes) && ftruncate(open.Number(), std::ssize(bytes)) == 0 && open.Sync();
    Files::NoteChange();
    return isDone;
}
} // namespace

// ---- opening

SaveJournal::SaveJournal(std::string folder) : m_folder(std::move(folder))
{
    const std::string path = m_folder + JournalName;
    Files::MakeFolder(m_folder);
    if (Files::Exists(path) && !OpenFile(path, O_RDONLY).IsOpen()) Files::Rename(path, path + ".unreadable");
    m_file = OpenFile(path, O_RDWR | O_CREAT, OpenFile::ForOwner);
    // Like a store, one that can only be read is replaced: it belongs to another user, but the folder may be ours.
    if (!m_file.IsOpen() && Files::Exists(path) && Files::WritePrivate(path, Files::Read(path).value_or("")))
        m_file = OpenFile(path, O_RDWR);
    m_isElsewhere = m_file.IsOpen() && !m_file.Lock();
    if (m_isElsewhere) return;
    ReadEntries();
    Fold();
    // Room that the journal can count on when the disk becomes full.
    if (m_file.IsOpen()) posix_fallocate(m_file.Number(), 0, LongJournal);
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
    if (journal->m_isElsewhere) return nullptr;
    std::erase_if(Known(), [](const auto& known) { return known.expired(); });
    Known().push_back(journal);
    return journal;
}

void SaveJournal::ReadEntries()
{
    const std::string path = m_folder + JournalName;
    const std::string text = Files::Exists(path) ? Files::Read(path).value_or("") : "";
    std::string_view rest = text;
    for (Head head; rest.size() >= sizeof head;)
    {
        std::memcpy(&head, rest.data(), sizeof head);
        if (m_end > 0 && head.number != m_next) break;
        m_next = head.number;
        if (head.length == 0) break;
        const std::string_view changes = rest.substr(sizeof head, head.length);
        if (changes.size() != head.length || Checksum(changes) != head.checksum) break;
        ReadChanges(changes);
        m_next++;
        rest.remove_prefix(sizeof head + head.length);
        m_end = static_cast<std::int64_t>(text.size() - rest.size());
    }
    // Behind a torn entry or a mark there may be a whole one, which mustn't follow the next.
    if (m_file.IsOpen() && ftruncate(m_file.Number(), m_end) != 0) Log::Warning("Can't shorten " + path);
}

void SaveJournal::ReadChanges(std::string_view entry)
{
    try
    {
        while (!entry.empty())
        {
            const std::string name(TakeText(entry, Take<std::uint8_t>(entry)));
            if (name.find('/') != name.npos) throw std::invalid_argument("it names a file elsewhere");
            Store& store = Find(name);
            store.bytes.TakeChanges(entry);
            store.isAhead = true;
        }
    }
    catch (const std::exception& error)
    {
        Log::Error("The journal in " + m_folder + " is damaged: " + error.what());
    }
}

SaveJournal::Store& SaveJournal::Find(const std::string& name)
{
    const auto [found, isUnknown] = m_stores.try_emplace(name);
    Store& store = found->second;
    if (isUnknown)
    {
        store.file = m_folder + "/" + name;
        store.bytes = ReadWhatIsThere(store.file);
    }
    return store;
}

std::pair<std::shared_ptr<SaveJournal>, StoreBytes*> SaveJournal::Open(const std::string& file)
{
    const std::filesystem::path path(file);
    std::shared_ptr<SaveJournal> journal = Of(path.has_parent_path() ? path.parent_path() : ".");
    Store* const store = journal ? &journal->Find(path.filename()) : nullptr;
    if (!store || std::exchange(store->isOpen, true)) return {};
    return {std::move(journal), &store->bytes};
}

bool SaveJournal::Close(const StoreBytes& bytes)
{
    const bool isSaved = Append();
    if (!Fold()) Log::Warning("The journal in " + m_folder + " can't be folded yet");
    for (auto& [name, store] : m_stores) store.isOpen &= &store.bytes != &bytes;
    std::erase_if(m_stores, [](const auto& store) { return !store.second.isOpen && !store.second.isAhead; });
    return isSaved;
}

// ---- saving

bool SaveJournal::Append()
{
    if (std::ranges::none_of(m_stores, [](const auto& store) { return store.second.bytes.HasChanged(); })) return true;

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

    if (!m_file.IsOpen()) m_file = OpenFile(m_folder + JournalName, O_RDWR | O_CREAT, OpenFile::ForOwner);
    const bool isSaved = m_file.IsOpen() && m_file.Write(m_end, entry);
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
    if (!m_file.Sync()) return false;
    for (const auto& [name, store] : m_stores)
        if (store.isAhead && !WriteWhole(store.file, TextOf(store.bytes.All()))) return false;
    if (!OpenFile(m_folder, O_RDONLY | O_DIRECTORY).Sync()) return false; // it has the new files' names

    const Head anew{.number = m_next};
    if (!m_file.Write(0, {reinterpret_cast<const char*>(&anew), sizeof anew})) return false;
    m_file.Sync(); // before an entry is written over the old ones
    Files::NoteChange();
    m_end = m_synced = 0;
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
        if (journal->m_end < LongJournal || !journal->Fold()) journal->SyncLater();
    }
    return isSaved;
}

// The disk may take as long as several frames.
void SaveJournal::SyncLater()
{
    using namespace std::chrono_literals;
    if (m_synced == m_end || (m_sync.valid() && m_sync.wait_for(0s) != std::future_status::ready)) return;
    m_synced = m_end;
    m_sync = std::async(std::launch::async, [this] { m_file.Sync(); });
}

bool SaveJournal::SyncToDisk()
{
    const std::vector<std::shared_ptr<SaveJournal>> journals = All();
    bool isOnDisk = !journals.empty(); // another process may have the stores, and then nothing is saved
    for (const std::shared_ptr<SaveJournal>& journal : journals)
    {
        isOnDisk &= journal->Append() && journal->m_file.Sync();
        journal->m_synced = journal->m_end;
    }
    return isOnDisk;
}
