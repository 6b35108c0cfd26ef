#pragma once

#include <string>

namespace analytics {

// The player at the moment in which a report is made. Whatever is reported of him begins with it:
//
//     struct DTOEventToyShop : AnalyticsBaseParameters { int toyId = 0; };
//
// The game fills it (game/PlayerReport.cpp). Before a save was read there is nothing to tell.
struct AnalyticsBaseParameters {
    int levelId = 0;            // the next one of the main line
    int isClientDepositor = 0;  // 1: he has paid for something
    std::string bundleVersion;

    AnalyticsBaseParameters() {
        if (Fill) {
            Fill(*this);
        }
    }

    static inline void (*Fill)(AnalyticsBaseParameters& report) = nullptr;
};

}  // namespace analytics
