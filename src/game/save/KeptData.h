#pragma once

#include <string>

#include "core/types/BaseData.h"
#include "engine/base/Json.h"

namespace game {

// A record within a part, of a feature that isn't built yet: what was read is written again as it
// was. A whole part needs none: the save keeps what no class has registered.
class KeptData : public core::BaseData {
    REFLECTED(core::BaseData)
    std::string json = "{}";

    const std::string& WriteJson() const { return json; }
    void ReadJson(const engine::Json& read) { json = read.Write(); }
};

}  // namespace game
