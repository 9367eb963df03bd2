#pragma once

#include <string>

namespace libmediation
{
// The player's account, and the slots in which his saves travel: phone/local holds this phone's, phone/cloud those of the
// account. Without an account all stays on the phone.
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
    // When both differ: 0 keeps the phone's slots, 1 takes the cloud's.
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
