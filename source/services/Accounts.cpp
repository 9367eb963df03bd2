#include "services/Accounts.h"

#include "engine/system/Device.h"
#include "services/Phone.h"

using Phone::Service;

namespace libmediation
{
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Accounts::Account, id, isBound, syncedDigest, usedCodes)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Accounts::Cloud, id, slots, usedCodes)

namespace
{
std::string LocalSlot(const std::string& slot = "") { return Phone::File("local/" + slot); }
std::string CloudFile() { return Folders::Cloud() + "/account.json"; }

// Not synced to disk: slots are written at every change of a currency, and the stores hold the same data.
bool WriteSlot(const std::string& slot, const std::string& text)
{
    return Files::Write(LocalSlot(slot), text, Files::Outlives::Game);
}
} // namespace

// ---- the server's side

Accounts::Cloud Accounts::Cloud::Load() { return Phone::LoadFile<Cloud>(CloudFile()); }

bool Accounts::Cloud::Save() const
{
    return Files::MakeFolder(Folders::Cloud()) &&
           Files::Write(CloudFile(), nlohmann::json(*this).dump(1), Files::Outlives::Game);
}

std::string Accounts::Cloud::Digest() const { return std::to_string(std::hash<nlohmann::json>()(slots)); }

// An empty cloud is no conflict.
bool Accounts::IsInConflict() const
{
    const Cloud cloud = Cloud::Load();
    return m_account.isBound && !cloud.slots.empty() && cloud.Digest() != m_account.syncedDigest;
}

// An empty cloud differs, too: the game then uploads its save at once.
std::string Accounts::StorageMessage() const
{
    const bool differs = IsInConflict() || (m_account.isBound && Cloud::Load().slots.empty());
    return differs ? "HandleStorageUpdate" : "HandleStorageSuccess";
}

bool Accounts::Upload()
{
    Cloud cloud{.id = m_account.id, .usedCodes = Cloud::Load().usedCodes};
    cloud.usedCodes.insert(m_account.usedCodes.begin(), m_account.usedCodes.end());
    for (const std::string& slot : Files::List(LocalSlot())) cloud.slots[slot] = getData(slot);
    if (!cloud.Save()) return false;
    MarkSynced(cloud);
    return true;
}

bool Accounts::Download()
{
    const Cloud cloud = Cloud::Load();
    // A slot's name becomes a file's, and another phone has written it.
    const auto write = [](const auto& slot) {
        return slot.first.find_first_of("/.") != std::string::npos || WriteSlot(slot.first, slot.second);
    };
    if (!Files::Remove(LocalSlot()) || !std::ranges::all_of(cloud.slots, write)) return false;
    m_account.usedCodes = cloud.usedCodes;
    MarkSynced(cloud);
    return true;
}

void Accounts::MarkSynced(const Cloud& cloud)
{
    m_account.syncedDigest = cloud.Digest();
    Phone::SaveState("account", m_account);
}

// ---- the phone's side

Accounts::Accounts() : m_account(Phone::LoadState<Account>("account")) {}

std::string Accounts::getArchiveId() const { return Device::UniqueId(); }

void Accounts::login()
{
    if (Phone::Fails(Service::Login))
        Phone::Answer(Service::Login, {{"HandleLoginFailed", ""}, {"HandleStorageFailed", ""}});
    else if (m_account.isBound)
        Phone::Answer(Service::Login, {{"HandleLoginSuccess", Phone::Msg(m_account.id)}, {StorageMessage(), ""}});
    else
        Phone::Answer(Service::Login, {{"HandleLoginFailed", ""}, {"HandleStorageSuccess", ""}});
}

void Accounts::bindFacebookAccount()
{
    if (Phone::Fails(Service::Login)) return Phone::Answer(Service::Login, {{"HandleBindingFailed", ""}});
    Cloud cloud = Cloud::Load();
    if (cloud.id.empty())
    {
        cloud.id = Device::UniqueId().substr(0, 10);
        cloud.Save();
    }
    m_account.id = cloud.id;
    m_account.isBound = true;
    Phone::SaveState("account", m_account);
    const std::string id = Phone::Msg(m_account.id);
    Phone::Answer(Service::Login, {{"HandleFBLoginSuccess", ""},
                                   {"HandleLoginSuccess", id},
                                   {"HandleBindingSuccess", id},
                                   {StorageMessage(), ""}});
}

void Accounts::logoutNetWork()
{
    if (Phone::Fails(Service::Login)) return Phone::Answer(Service::Login, {{"HandleLogoutFailed", ""}});
    m_account.isBound = false;
    Phone::SaveState("account", m_account);
    Phone::Answer(Service::Login, {{"HandleLogoutSuccess", ""}});
}

bool Accounts::Erase()
{
    const bool isErased = (!m_account.isBound || Files::Remove(CloudFile())) && Files::Remove(LocalSlot()) &&
                          Files::Remove(Phone::File("account.json"));
    if (isErased) m_account = {};
    return isErased;
}

void Accounts::setData(const std::string& slot, const std::string& text) { WriteSlot(slot, text); }
std::string Accounts::getData(const std::string& slot) const
{
    return Files::ReadIfThere(LocalSlot(slot)).value_or("");
}

std::string Accounts::getRemoteData(const std::string& slot) const
{
    return m_account.isBound ? Cloud::Load().slots[slot] : "";
}

void Accounts::commitdata()
{
    if (!Phone::Fails(Service::Save) && m_account.isBound && !IsInConflict() && Upload())
        Phone::Answer(Service::Save, {{"HandleSaveSuccess", ""}});
    else
        Phone::Answer(Service::Save, {{"HandleSaveFailed", Phone::Msg("The cloud can't be reached")}});
}

void Accounts::syncCompareStorage() const
{
    Log::Info(IsInConflict() ? "The cloud save differs from the local one" : "The cloud save has no conflict");
}

void Accounts::setStorage(int status)
{
    const bool takesCloud = status == 1;
    const bool isDone = !Phone::Fails(Service::Save) && (!m_account.isBound || (takesCloud ? Download() : Upload()));
    if (isDone)
        Phone::Answer(Service::Save, {{"HandleStorageSaveSuccess", ""}, {"HandleStorageSuccess", ""}});
    else
        Phone::Answer(Service::Save, {{"HandleStorageSaveFailed", ""}});
}

// ---- gift codes

bool Accounts::HasUsedCode(const std::string& code) const
{
    return m_account.usedCodes.contains(code) || (m_account.isBound && Cloud::Load().usedCodes.contains(code));
}

void Accounts::finishCDKey(const std::string& code)
{
    m_account.usedCodes.insert(code);
    Phone::SaveState("account", m_account);
    if (!m_account.isBound) return;
    Cloud cloud = Cloud::Load();
    cloud.usedCodes.insert(code);
    cloud.Save();
}
} // namespace libmediation
