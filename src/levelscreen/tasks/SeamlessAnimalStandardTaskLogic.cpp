/*
 * Gives two of the endings of StandardTaskLogic windows of their own and settles a lost attempt in
 * leaves; the rest is inherited.
 */
#include "levelscreen/tasks/SeamlessAnimalStandardTaskLogic.h"

#include "core/util/UIConstants.h"
#include "levelscreen/windows/LostAttempt.h"
#include "match3/levels/LevelFlow.h"

namespace levelscreen {

FIELDS(SeamlessAnimalStandardTaskLogic)

engine::Routine SeamlessAnimalStandardTaskLogic::NoMovesRoutine() {
    OfferMoves(core::UIConstants::WINDOW_SEAMLESS_OUT_OF_MOVES);
    co_return;
}

engine::Routine SeamlessAnimalStandardTaskLogic::UnshuffleFinishLevelRoutine() {
    // Unlike the base, this offers no other attempt: the loss is settled, then the level is left.
    LostAttempt::EndForLeaves(LostAttempt::Left::Yes);
    match3::QuitMatch3Level();
    co_return;
}

void SeamlessAnimalStandardTaskLogic::QuitLevel() {
    AskWhetherToLeave(core::UIConstants::WINDOW_SEAMLESS_QUIT_MATCH3);
}

}  // namespace levelscreen
