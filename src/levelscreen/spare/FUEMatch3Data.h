#pragma once

#include <string>
#include <vector>

#include "core/types/Match3Type.h"
#include "engine/data/Fields.h"

namespace levelscreen {

// The levels in which a tutorial plays, and the steps that it has there.
struct FUEMatch3Condition {
    REFLECTED()
    core::Match3Type match3Type = core::Match3Type::Default;
    std::string match3Key;
    int level = 0;
    std::vector<std::string> stepFieldNames;
};

struct FUEMatch3Data {
    REFLECTED()
    bool quenue = false;
    std::string name;
    std::vector<FUEMatch3Condition> conditions;

    // Null when it doesn't play in that level.
    const FUEMatch3Condition* GetMatch3FUE(int level, core::Match3Type match3Type,
                                           const std::string& match3Key) const;
};

}  // namespace levelscreen
