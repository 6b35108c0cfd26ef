#pragma once

#include <string>
#include <vector>

namespace social {

// What several players ask for at once.
struct Request {
    std::string LocalizationName;
    std::vector<std::string> Ids;
    std::string SenderName;
    std::string SenderId;
    std::string Operation;
    std::string Key;
};

}  // namespace social
