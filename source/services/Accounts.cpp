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

// A slot's name becomes a file's, and another phone may have written it. Here, a backup may have brought files that are none.
bool IsSlot(const std::string& name)
{
    return std::ranges::all_of(name, [](unsigned char letter) { return std::isalnum(letter); });
}
} // namespace

// ---- the server's side

Accounts::Cloud Accounts::Cloud::Load() { return Phone::LoadFile<Cloud>(CloudFile()); }

bool Accounts::Cloud::Save() const
{
    return Files::MakeFolder(Folders::Cloud()) &&
           Files::Write(CloudFile(), Phone::TextOf(*this), Files::Outlives::Game);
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
    Cloud cloud{.id = m_account.id, .slots = m_slots, .usedCodes = Cloud::Load().usedCodes};
    cloud.usedCodes.insert(m_account.usedCodes.begin(), m_account.usedCodes.end());
    if (!cloud.Save()) return false;
    m_account.syncedDigest = cloud.Digest();
    Remember(m_account); // else the next login compares the two saves once more
    return true;
}

bool Accounts::Download()
{
    const Cloud cloud = Cloud::Load();
    Account synced = m_account;
    synced.syncedDigest = cloud.Digest();
    synced.usedCodes = cloud.usedCodes;
    if (!Remember(std::move(synced)) || !Files::Remove(LocalSlot())) return false;
    m_slots.clear();
    for (const auto& [slot, text] : cloud.slots)
        if (IsSlot(slot)) setData(slot, text);
    return true;
}

// ---- the phone's side

Accounts::Accounts() : m_account(Phone::LoadState<Account>("account"))
{
    for (const std::string& slot : Files::List(LocalSlot()))
        if (IsSlot(slot)) m_slots[slot] = Files::Read(LocalSlot(slot)).value_or("");
}

// False, and nothing changes, when it would be forgotten at a restart.
bool Accounts::Remember(Account account)
{
    if (!Phone::UpdateState("account", account)) return false;
    m_account = std::move(account);
    return true;
}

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

bool Accounts::Bind()
{
    Cloud cloud = Cloud::Load();
    if (cloud.id.empty())
    {
        cloud.id = Device::UniqueId().substr(0, 10);
        cloud.Save();
    }
    Account account = m_account;
    if (!account.isBound) account.syncedDigest.clear(); // somebody else may have played since the sign-out
    account.id = cloud.id;
    account.isBound = true;
    return Remember(std::move(account));
}

void Accounts::bindFacebookAccount()
{
    if (Phone::Fails(Service::Login) || !Bind()) return Phone::Answer(Service::Login, {{"HandleBindingFailed", ""}});
    const std::string id = Phone::Msg(m_account.id);
    Phone::Answer(Service::Login, {{"HandleFBLoginSuccess", ""},
                                   {"HandleLoginSuccess", id},
                                   {"HandleBindingSuccess", id},
                                   {StorageMessage(), ""}});
}

void Accounts::logoutNetWork()
{
    Account account = m_account;
    account.isBound = false;
    const bool isDone = !Phone::Fails(Service::Login) && Remember(std::move(account));
    Phone::Answer(Service::Login, {{isDone ? "HandleLogoutSuccess" : "HandleLogoutFailed", ""}});
}

bool Accounts::Erase()
{
    const bool isErased = (!m_account.isBound || Files::Remove(CloudFile())) && Files::Remove(LocalSlot()) &&
                          Files::Remove(Phone::File("account.json"));
    if (!isErased) return false;
    m_account = {};
    m_slots.clear();
    return true;
}

// Not synced to disk: slots are written at every change of a currency, and the stores hold the same data.
void Accounts::setData(const std::string& slot, const std::string& text)
{
    m_slots[slot] = text;
    Files::Write(LocalSlot(slot), text, Files::Outlives::Game);
}

std::string Accounts::getData(const std::string& slot) const
{
    const auto found = m_slots.find(slot);
    return found == m_slots.end() ? "" : found->second;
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
    // Also if the upload fails: the next commit makes up for it, unless another phone has uploaded since.
    if (!takesCloud) m_account.syncedDigest = Cloud::Load().Digest();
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
    Remember(m_account); // the cloud hears of it with the save that has the gift
}
} // namespace libmediation
