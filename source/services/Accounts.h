#pragma once

#include <string>

namespace libmediation
{
// The simulated account and its cloud-save slots: phone/local holds the device's copies, phone/cloud the server's. Without
// a bound account nothing is uploaded.
class Accounts
{
public:
    Accounts();

    void login();
    void bindFacebookAccount();
    void bindChannelAccount() { bindFacebookAccount(); }
    void logoutNetWork();
    void deleteAllData();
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

    struct Account
    {
        std::string id;
        bool isBound = false;
    };

private:
    Account m_account;
};
} // namespace libmediation
