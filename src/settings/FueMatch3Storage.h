#pragma once

#include <string>
#include <vector>

#include "core/types/Match3Type.h"
#include "engine/data/DataAsset.h"

namespace settings {

// The level before which a tutorial of the park is due.
struct FUEMatch3Condition {
    REFLECTED()
    core::Match3Type match3Type = core::Match3Type::Default;
    std::string match3Key;
    int level = 0;
};

// When a tutorial of the park is due.
struct FUEMatch3Data {
    REFLECTED()
    bool quenue = false;                         // it waits until no other window is open
    std::string name;                            // of its file in FUEPrefabs
    std::vector<FUEMatch3Condition> conditions;  // the first counts; none: a scene begins it
};

// The tutorials of the park. Each comes again where the game ended in its middle.
class FueMatch3Storage : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings_fue:GameFUESettings";

    std::vector<FUEMatch3Data> fues;
};

}  // namespace settings
