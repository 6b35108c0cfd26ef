#pragma once

#include "tools/testing/BaseTestObject.h"

namespace tools {

// Something that testers do to the level that is played.
class LevelTestObject : public BaseTestObject {
    REFLECTED(BaseTestObject)

protected:
    // Not while the player is asked whether to go on, nor once it is won: what is counted by then
    // would be counted twice.
    bool CanAct() const;
};

}  // namespace tools
