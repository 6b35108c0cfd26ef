#include "account/UserAccountController.h"

#include <algorithm>
#include <utility>

#include "account/DefaultUserAccount.h"
#include "account/friends/FacebookUserAccount.h"
#include "account/friends/SocialServicesUserAccount.h"
#include "engine/base/Log.h"

namespace account {

UserAccountController& UserAccountController::Instance() {
    static UserAccountController instance;
    return instance;
}

UserAccountController::UserAccountController() {
    _accounts.push_back(std::make_unique<FacebookUserAccount>());
    _accounts.push_back(std::make_unique<SocialServicesUserAccount>());
    _accounts.push_back(std::make_unique<DefaultUserAccount>());
    UpdateUserAccount();
}

bool UserAccountController::UpdateUserAccount() {
    const UserAccount* active =
        std::ranges::find_if(_accounts, [](auto& account) { return account->IsActive(); })->get();
    bool isChanged = std::exchange(_currentAccount, active) != active;
    _currentToken = active->GetToken();
    _currentId = active->GetUserId();
    if (isChanged) {
        engine::Log::Info("ACCOUNT CHANGED");
    }
    return isChanged;
}

}  // namespace account
