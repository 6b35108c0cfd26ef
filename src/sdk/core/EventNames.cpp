#include "sdk/core/EventNames.h"

#include <array>

#include "sdk/core/CustomParams.h"

namespace sdk {

bool EventNames::IsForbiddenEventName(std::string_view name) {
    static constexpr std::array<std::string_view, 6> Reserved{
        APP_OPEN, SESSION_STARTED, SESSION_FINISHED, LEVEL_ATTEMPT, PRODUCT_MOVEMENT, PURCHASE};
    return CustomParams::ContainsCaseIns(name, Reserved);
}

}  // namespace sdk
