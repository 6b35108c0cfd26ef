#pragma once

namespace analytics {

// The player has chosen between two saves. What the old one had, and what the new one has.
struct DTOUnsync {
    int levelIdOld = 0;
    int levelIdNew = 0;
    int coinsOld = 0;
    int coinsNew = 0;
    bool isDepositor = false;
};

}  // namespace analytics
