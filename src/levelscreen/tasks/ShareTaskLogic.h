#pragma once

#include "levelscreen/tasks/Share.h"
#include "match3/tasks/CoreTaskLogic.h"

namespace levelscreen {

// Clears the screen of a level that may be shared, before its last window opens.
class ShareTaskLogic : public match3::CoreTaskLogic {
    REFLECTED(match3::CoreTaskLogic)

    static constexpr int PRIOR = 25;

    Share m_Share;

    engine::Routine FinishLevelRoutine() override;
    void WhenCreated() override { SetPrior(PRIOR); }
};

}  // namespace levelscreen
