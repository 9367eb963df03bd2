#pragma once

#include <map>
#include <set>
#include <string>

namespace libmediation
{
// The simulated account and its cloud-save slots. phone/local holds the device's copies. The server's are one file in
// Folders::Cloud, which several phones may share. Without a bound account nothing is uploaded.
//
// The saves are in conflict when the cloud's has changed since this phone last wrote it, took it or was told to replace it, or when
// the phone has signed in anew. Then commits fail until setStorage has settled it.
class Accounts
{
public:
    Accounts();

    void login();
    void bindFacebookAccount();
    void bindChannelAccount() { bindFacebookAccount(); }
    void logoutNetWork();
    bool isSocialAccount() const { return m_account.isBound; }
    std::string getNerixBid() const { return m_account.isBound ? m_account.id : ""; }
    std::string getArchiveId() const;

    void setData(const std::string& slot, const std::string& text);
    std::string getData(const std::string& slot) const;
    std::string getRemoteData(const std::string& slot) const;
    void commitdata();
    void syncCompareStorage() const; // only logs the result
    // Settles a conflict: 0 keeps the local slots, 1 takes the cloud's.
    void setStorage(int status);

    // ---- gift codes. Those that are used go with the save that has their gifts

    bool HasUsedCode(const std::string& code) const;
    void finishCDKey(const std::string& code); // the game has saved its gift

    struct Account
    {
        std::string id;
        bool isBound = false;
        std::string syncedDigest; // of the cloud's slots
        std::set<std::string> usedCodes;
    };
    struct Cloud
    {
        std::string id;
        std::map<std::string, std::string> slots;
        std::set<std::string> usedCodes;

        static Cloud Load();
        bool Save() const;
        std::string Digest() const;
    };

protected:
    bool Erase(); // the account here and in the cloud

private:
    bool IsInConflict() const;
    bool Upload();
    bool Download();
    std::string StorageMessage() const;
    bool Remember(Account account);
    bool Bind();

    Account m_account;
    std::map<std::string, std::string> m_slots; // a full disk may lack some of their files, or have older ones
};
} // namespace libmediation
