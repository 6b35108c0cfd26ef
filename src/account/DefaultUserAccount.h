#pragma once

#include "account/UserAccount.h"
#include "net/platform/AppUtils.h"

namespace account {

// By the device: always possible.
class DefaultUserAccount : public UserAccount {
public:
    std::string GetToken() const override { return net::AppUtils::GetDeviceId(); }
    std::string GetUserId() const override { return GetToken(); }
};

}  // namespace account
