#pragma once

#include "framework/database/ZQKVDataBase.h"

#include <memory>

// Base of the player's stores, each one key-value file in the save folder. The file opens on first use, also after a close.
// Nothing is cached, so a cloud restore or a write by the headless driver is seen at once.
class PlayerStore
{
public:
    PlayerStore(const PlayerStore&) = delete;
    PlayerStore& operator=(const PlayerStore&) = delete;

    ZQKVDataBase& GetDataBase(); // don't keep the reference: closing the store invalidates it
    void Load() { GetDataBase(); }
    void Clear() { GetDataBase().Clear(); }
    void SaveAndClose();
    // Replaces the file with an image from the cloud save. False, and nothing changes, when the image is invalid.
    bool WriteFileFromMemory(std::span<const std::uint8_t> bytes);

    // Before the save folder is wiped, and on quit.
    static void CloseAll();
    static void OpenAll(); // those that have been used in this run; for the headless driver

protected:
    explicit PlayerStore(const char* fileName);
    explicit PlayerStore(std::span<const std::uint8_t> bytes); // a detached copy in memory
    ~PlayerStore();

private:
    virtual void Opened() {}   // the file may come from an old version, or from another device
    virtual void Restored() {} // by WriteFileFromMemory

    const std::string m_fileName;
    std::unique_ptr<ZQKVDataBase> m_store;
};
