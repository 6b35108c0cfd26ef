#pragma once

#include <string>

namespace analytics {

// The player takes part in a test of the server, or no more.
struct DTOABGroup {
    static constexpr const char* PARAM_AB_GROUP = "ab_group";

    std::string ab_group;
};

}  // namespace analytics
