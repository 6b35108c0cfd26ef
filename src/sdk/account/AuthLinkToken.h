#pragma once

#include <string>

namespace sdk {

// A service that nobody has yet: signing in by e-mail takes it along.
struct AuthLinkToken {
    std::string serviceType;
    std::string value;
};

}  // namespace sdk
