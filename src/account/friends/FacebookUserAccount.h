#pragma once

#include "account/FacebookActions.h"
#include "account/UserAccount.h"

namespace account {

// By the social network, for who has signed in there.
class FacebookUserAccount : public UserAccount {
public:
    bool IsActive() const override { return FacebookActions::IsFacebookLoggedIn(); }
    std::string GetServerAuthType() const override { return "Facebook"; }
    std::string GetToken() const override { return FacebookActions::GetAccessToken(); }
    std::string GetUserId() const override { return FacebookActions::GetUserId(); }
};

}  // namespace account
