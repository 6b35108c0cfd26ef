#pragma once

#include <vector>

#include "engine/base/Log.h"
#include "engine/data/DataAsset.h"

namespace core {

class LogSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "LogSettings";

    bool enable = true;
    int sessionsCount = 1;                          // earlier ones whose files are kept
    std::vector<engine::LogLevel> supportLogTypes;  // what is written
};

}  // namespace core
