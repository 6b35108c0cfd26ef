#pragma once

#include "levelscreen/tasks/StandardTaskLogic.h"

namespace levelscreen {

// The end of a level in the animal's tournament: an attempt costs leaves in place of a life. The
// event puts it in the place of the usual one, with SessionAssistant::ReplaceStandardTaskLogic().
class SeamlessAnimalStandardTaskLogic : public StandardTaskLogic {
    REFLECTED(StandardTaskLogic)

    engine::Routine NoMovesRoutine() override;
    engine::Routine UnshuffleFinishLevelRoutine() override;
    void QuitLevel() override;
};

}  // namespace levelscreen
