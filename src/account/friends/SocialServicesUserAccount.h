#pragma once

#include "account/UserAccount.h"
#include "game/achievements/GplayServices.h"

namespace account {

// By the platform's games service, for who has signed in there.
class SocialServicesUserAccount : public UserAccount {
public:
    bool IsActive() const override { return game::GplayServices::Connected(); }
    std::string GetToken() const override { return GetUserId(); }
    std::string GetUserId() const override {
        return game::GplayServices::Platform()->GetLocalUserId();
    }
};

}  // namespace account
