#pragma once

#include <memory>
#include <string>
#include <vector>

#include "account/UserAccount.h"

namespace account {

// Picks the first way that is open to the player, and stays with it.
class UserAccountController {
public:
    static UserAccountController& Instance();

    UserAccountController();

    bool UpdateUserAccount();  // true when it is another one now

    const UserAccount& GetActualUserAccount() const { return *_currentAccount; }
    const std::string& GetActualUserToken() const { return _currentToken; }
    const std::string& GetActualUserId() const { return _currentId; }
    std::string GetServerAuthType() const { return _currentAccount->GetServerAuthType(); }

private:
    std::vector<std::unique_ptr<UserAccount>> _accounts;
    const UserAccount* _currentAccount = nullptr;
    std::string _currentToken;
    std::string _currentId;
};

}  // namespace account
