#include "player/stores/PlayerStore.h"

#include "player/stores/ZQGameUserData.h"

#include <vector>

namespace
{
// Each store is listed from its construction to its destruction, so the list is empty between two games.
std::vector<PlayerStore*>& Stores()
{
    static auto& stores = *new std::vector<PlayerStore*>;
    return stores;
}
} // namespace

PlayerStore::PlayerStore(const char* fileName) : m_fileName(fileName) { Stores().push_back(this); }
PlayerStore::PlayerStore(std::span<const std::uint8_t> bytes) : m_store(std::make_unique<ZQKVDataBase>(bytes)) {}
PlayerStore::~PlayerStore() { std::erase(Stores(), this); }

ZQKVDataBase& PlayerStore::GetDataBase()
{
    if (!m_store)
    {
        m_store = std::make_unique<ZQKVDataBase>(ZQGameUserData::gamePersistentDataPath() + "/" + m_fileName);
        Opened();
    }
    return *m_store;
}

void PlayerStore::SaveAndClose()
{
    if (m_store) m_store->Close();
    m_store.reset();
}

bool PlayerStore::WriteFileFromMemory(std::span<const std::uint8_t> bytes)
{
    SaveAndClose();
    if (!ZQKVDataBase::WriteToFile(ZQGameUserData::gamePersistentDataPath() + "/" + m_fileName, bytes)) return false;
    Restored();
    return true;
}

void PlayerStore::CloseAll()
{
    for (PlayerStore* store : Stores()) store->SaveAndClose();
}

void PlayerStore::OpenAll()
{
    for (PlayerStore* store : std::vector(Stores())) store->Load(); // a copy, because opening one may create others
}
