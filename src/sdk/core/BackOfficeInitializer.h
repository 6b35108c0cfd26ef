#pragma once

namespace sdk {

// Starts the maker's SDK as the build wants it. The player is asked for later.
struct BackOfficeInitializer {
    static void InitBackOffice();
};

}  // namespace sdk
