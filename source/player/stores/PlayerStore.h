#pragma once

#include "framework/database/ZQKVDataBase.h"

#include <memory>

// One of the player's notebooks, a file in the save folder. It opens when somebody looks into it, also again after it was
// closed. Nothing is remembered beside the file, so whatever changes it (the cloud, the remote hand), the game sees it.
class PlayerStore
{
public:
    PlayerStore(const PlayerStore&) = delete;
    PlayerStore& operator=(const PlayerStore&) = delete;

    ZQKVDataBase& GetDataBase(); // don't keep it: the next one to close the store takes it away
    void Load() { GetDataBase(); }
    void Clear() { GetDataBase().Clear(); }
    void SaveAndClose() { m_store.reset(); }
    // Puts the bytes of such a file, from the cloud, in the place of the file. What is no store changes nothing.
    bool WriteFileFromMemory(std::span<const std::uint8_t> bytes);

    // All stores there are: before their files are taken away, and when the game ends.
    static void CloseAll();

protected:
    explicit PlayerStore(const char* fileName);
    explicit PlayerStore(std::span<const std::uint8_t> bytes); // lies in memory only
    ~PlayerStore();

private:
    virtual void Opened() {} // it may come from an old version, or from another phone

    const std::string m_fileName;
    std::unique_ptr<ZQKVDataBase> m_store;
};
