#pragma once

#include "engine/system/OpenFile.h"
#include "framework/database/StoreBytes.h"

#include <future>
#include <map>
#include <memory>

// Saves the stores of one folder. At the end of a SaveStep, all that it has changed in them is appended to the folder's
// journal as one entry, so a killed game leaves the whole step or none of it. The stores' own files are written when a
// store closes, when the journal has grown long, and at the next start after a kill.
//
// A store's file never has what the journal lacks: else the next start would put old entries over new bytes, and a payment's goods
// would go while the note stays that it has been delivered.
//
// When the disk is full or read-only, the stores go on in memory, and the next entry that can be written has everything. What
// can't be read isn't opened, so it is never written over.
class SaveJournal
{
public:
    // The bytes of a store that is now open. Null when it was already, here or in another process, and when something in the
    // folder can't be read now. Hold the journal until Close.
    static std::pair<std::shared_ptr<SaveJournal>, StoreBytes*> Open(const std::string& file);
    bool Close(const StoreBytes& bytes); // whether all is saved

    static void EndStep();    // saves what has changed, in all folders
    static bool TryAgain();   // the same after a failure; returns whether everything is saved. A thread syncs it
    static bool SyncToDisk(); // the same at once, so that it survives a power cut too

    explicit SaveJournal(std::string folder);
    SaveJournal(const SaveJournal&) = delete;
    SaveJournal& operator=(const SaveJournal&) = delete;

private:
    struct Head;
    struct Store
    {
        std::string file;
        StoreBytes bytes;
        bool isOpen = false;
        bool isAhead = false; // the journal has more than the file
    };

    static std::vector<std::shared_ptr<SaveJournal>> All(); // that have an open store
    static std::shared_ptr<SaveJournal> Of(const std::string& folder);
    bool OpenFiles();
    bool IsInPlace() const;
    void ReserveRoom();
    bool ReadEntries();
    bool ReadChanges(std::string_view entry);
    Store* Find(const std::string& name);

    bool HasUnsaved() const;
    bool Append();
    bool Fold();
    void SyncLater();
    bool SyncEntries();
    bool SyncFile();

    const std::string m_folder;
    OpenFile m_place, m_file;              // the folder and the journal in it
    bool m_isUsable = false;               // everything could be read, and no other process has the folder
    std::map<std::string, Store> m_stores; // by name: those that are open, ahead of their files, or unsaved
    std::int64_t m_end = 0, m_synced = 0;  // of the entries in the file, and of those that are on the disk
    std::int64_t m_longEnd = 0;            // from there on it is time to fold
    std::uint64_t m_next = 0;              // the next entry's number
    bool m_isSaving = true;                // the last entry could be written
    bool m_hasLostEntries = false; // a disk that has failed once may not have them, whatever it says the next time
    std::future<bool> m_sync;      // declared last, because it uses the file
};
