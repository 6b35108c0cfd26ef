#pragma once

#include "net/gameserver/UserAccount.h"
#include "net/platform/AppUtils.h"

namespace net {

// By the device: always possible.
class DefaultUserAccount : public UserAccount {
public:
    std::string GetToken() const override { return AppUtils::GetDeviceId(); }
    std::string GetUserId() const override { return GetToken(); }
};

}  // namespace net
