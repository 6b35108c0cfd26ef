#pragma once

#include "engine/data/Fields.h"

namespace core {

// One part of the save.
class BaseData {
    REFLECTED()
    virtual ~BaseData() = default;

    virtual void Update() {}  // takes in the state of the game, right before it is saved
    virtual void Apply() {}   // brings the game to what was read
};

}  // namespace core
