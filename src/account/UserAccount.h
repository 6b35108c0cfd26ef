#pragma once

#include <string>

namespace account {

// A way in which the old client can say who is playing.
class UserAccount {
public:
    virtual ~UserAccount() = default;
    virtual bool IsActive() const { return true; }
    virtual std::string GetServerAuthType() const { return "Device"; }
    virtual std::string GetToken() const = 0;
    virtual std::string GetUserId() const = 0;
};

}  // namespace account
