#pragma once

#include "match3/tasks/CoreTaskLogic.h"
#include "match3/tasks/Share.h"

namespace match3 {

// Clears the screen of a level that may be shared, before its last window opens.
class ShareTaskLogic : public CoreTaskLogic {
    REFLECTED(CoreTaskLogic)

    static constexpr int PRIOR = 25;

    Share m_Share;

    engine::Routine FinishLevelRoutine() override;
    void WhenCreated() override { SetPrior(PRIOR); }
};

}  // namespace match3
