#pragma once

#include "engine/data/DataAsset.h"

namespace tools {

// One step of what a tool of the level editor does. Tools hold their actions in their own file.
class BaseAction : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    // Throws what the designer should read when it can't.
    virtual void DoAction() = 0;
};

}  // namespace tools
