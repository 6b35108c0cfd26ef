#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/data/DataAsset.h"

namespace match3 {

struct ClipLength {
    REFLECTED()
    std::string clip;
    float seconds = 0;
};

// How long the clips take that rules wait for.
class ClipLengths : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "match3:settings/ClipLengths";

    std::vector<ClipLength> clips;

    // 0 for one that nobody waits for.
    static float Of(std::string_view clip);
};

}  // namespace match3
