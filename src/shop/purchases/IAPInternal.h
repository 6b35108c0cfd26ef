#pragma once

#include <string>

namespace shop {

// Our own number for a purchase, which statistics know from its first tap on.
struct IAPInternal {
    static std::string GenerateInternalId(const std::string& productKey);  // a new one
    static std::string GetInternalId(const std::string& productKey);       // the last one
    static const char* GetStoreId() { return "gp"; }
};

}  // namespace shop
