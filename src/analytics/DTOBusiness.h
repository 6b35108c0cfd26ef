#pragma once

#include <map>
#include <string>

#include "core/types/SoftCurrencyType.h"

namespace park {
class BusinessItem;
}  // namespace park

namespace analytics {

// What happened to a stall of the park.
struct DTOBusiness {
    const park::BusinessItem* businessItem = nullptr;  // only when it was used
    std::string businessId;
    std::string actionId;
    int level = 0;
    std::map<core::SoftCurrencyType, int> currencySpent;  // only when it was bought
};

}  // namespace analytics
