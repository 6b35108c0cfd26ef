#pragma once

#include "match3/tasks/StandardTaskLogic.h"

namespace match3 {

// The end of a level in the animal's tournament: an attempt costs leaves in place of a life. The
// event puts it in the place of the usual one, with SessionAssistant::ReplaceStandardTaskLogic().
class SeamlessAnimalStandardTaskLogic : public StandardTaskLogic {
    REFLECTED(StandardTaskLogic)

    engine::Routine NoMovesRoutine() override;
    engine::Routine UnshuffleFinishLevelRoutine() override;
    void QuitLevel() override;
};

}  // namespace match3
