#include "services/Accounts.h"

#include "engine/system/Device.h"
#include "services/Phone.h"

using Phone::Service;

namespace libmediation
{
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Accounts::Account, id, isBound)

namespace
{
constexpr const char *Local = "local/", *Cloud = "cloud/";

std::string ReadSlot(const std::string& folder, const std::string& slot)
{
    const std::string file = Phone::File(folder + slot);
    return Files::Exists(file) ? Files::Read(file).value_or("") : "";
}

// Not synced to disk: slots are written at every change of a currency, and the stores hold the same data.
bool WriteSlot(const std::string& folder, const std::string& slot, const std::string& text)
{
    return Files::Write(Phone::File(folder + slot), text, Files::Outlives::Game);
}

bool CopySlots(const std::string& from, const std::string& to)
{
    bool isComplete = true;
    for (const std::string& slot : Files::List(Phone::File(from)))
        isComplete &= WriteSlot(to, slot, ReadSlot(from, slot));
    return isComplete;
}

// An empty cloud is no conflict.
bool IsCloudDifferent()
{
    const std::vector<std::string> slots = Files::List(Phone::File(Cloud));
    return std::ranges::any_of(slots,
                               [](const std::string& slot) { return ReadSlot(Cloud, slot) != ReadSlot(Local, slot); });
}

Phone::Message StorageMessage() { return {IsCloudDifferent() ? "HandleStorageUpdate" : "HandleStorageSuccess", ""}; }
} // namespace

Accounts::Accounts() : m_account(Phone::LoadState<Account>("account")) {}

std::string Accounts::getArchiveId() const { return Device::UniqueId(); }

void Accounts::login()
{
    if (Phone::Fails(Service::Login))
        Phone::Answer(Service::Login, {{"HandleLoginFailed", ""}, {"HandleStorageFailed", ""}});
    else if (m_account.isBound)
        Phone::Answer(Service::Login, {{"HandleLoginSuccess", Phone::Msg(m_account.id)}, StorageMessage()});
    else
        Phone::Answer(Service::Login, {{"HandleLoginFailed", ""}, {"HandleStorageSuccess", ""}});
}

void Accounts::bindFacebookAccount()
{
    if (Phone::Fails(Service::Login)) return Phone::Answer(Service::Login, {{"HandleBindingFailed", ""}});
    if (m_account.id.empty()) m_account.id = Device::UniqueId().substr(0, 10);
    m_account.isBound = true;
    Phone::SaveState("account", m_account);
    const std::string id = Phone::Msg(m_account.id);
    Phone::Answer(
        Service::Login,
        {{"HandleFBLoginSuccess", ""}, {"HandleLoginSuccess", id}, {"HandleBindingSuccess", id}, StorageMessage()});
}

void Accounts::logoutNetWork()
{
    if (Phone::Fails(Service::Login)) return Phone::Answer(Service::Login, {{"HandleLogoutFailed", ""}});
    m_account.isBound = false;
    Phone::SaveState("account", m_account);
    Phone::Answer(Service::Login, {{"HandleLogoutSuccess", ""}});
}

void Accounts::deleteAllData()
{
    const bool isErased = !Phone::Fails(Service::Erase) && Files::Remove(Phone::File(Cloud)) &&
                          Files::Remove(Phone::File(Local)) && Files::Remove(Phone::File("account.json"));
    if (isErased) m_account = {};
    Phone::Answer(Service::Erase, {{"HandleDeleteDataResult", isErased ? "success" : "failed"}});
}

void Accounts::setData(const std::string& slot, const std::string& text) { WriteSlot(Local, slot, text); }
std::string Accounts::getData(const std::string& slot) const { return ReadSlot(Local, slot); }
std::string Accounts::getRemoteData(const std::string& slot) const
{
    return m_account.isBound ? ReadSlot(Cloud, slot) : "";
}

void Accounts::commitdata()
{
    if (!Phone::Fails(Service::Save) && m_account.isBound && CopySlots(Local, Cloud))
        Phone::Answer(Service::Save, {{"HandleSaveSuccess", ""}});
    else
        Phone::Answer(Service::Save, {{"HandleSaveFailed", Phone::Msg("The cloud can't be reached")}});
}

void Accounts::syncCompareStorage() const
{
    Log::Info(m_account.isBound && IsCloudDifferent() ? "The cloud save differs from the local one"
                                                      : "The cloud save has no conflict");
}

void Accounts::setStorage(int status)
{
    const bool takesCloud = status == 1;
    const bool isDone = !Phone::Fails(Service::Save) &&
                        (!m_account.isBound || CopySlots(takesCloud ? Cloud : Local, takesCloud ? Local : Cloud));
    if (isDone)
        Phone::Answer(Service::Save, {{"HandleStorageSaveSuccess", ""}, {"HandleStorageSuccess", ""}});
    else
        Phone::Answer(Service::Save, {{"HandleStorageSaveFailed", ""}});
}
} // namespace libmediation
