#pragma once

#include "sdk/account/AccountAnswers.h"

namespace sdk {

// The maker's other games on this device.
class IUserAppsService {
public:
    virtual ~IUserAppsService() = default;
    virtual bool IsAppInstalled(const UserApplicationData& app) const = 0;
    virtual void OpenApp(const UserApplicationData& app) = 0;  // or its page in the store
};

}  // namespace sdk
