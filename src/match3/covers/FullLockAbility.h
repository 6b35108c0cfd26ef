#pragma once

#include "match3/covers/Cover.h"

namespace match3 {

// Nothing at all happens to a piece as long as it has one. Nobody sees it.
class FullLockAbility : public Cover {
    REFLECTED(Cover)

    FullLockAbility() {
        SetLocks(LockSwap | LockDestroy | LockGravity | LockMatch | LockReplace | LockMatchNear |
                 LockShuffle);
    }
};

}  // namespace match3
