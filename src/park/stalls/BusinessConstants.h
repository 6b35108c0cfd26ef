#pragma once

namespace park {

struct BusinessConstants {
    static constexpr const char* SHEET_BUSINESS = "Business";
    static constexpr const char* KEY_READY = "AdsBanner.Ready";
    static constexpr const char* KEY_NOT_READY = "AdsBanner.NotReady";
};

}  // namespace park
