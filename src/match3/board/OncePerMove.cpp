#include "match3/board/OncePerMove.h"

#include "match3/moves/SessionAssistant.h"

namespace match3 {

bool OncePerMove::Lets(Interact::ExplosionInfo explosion) {
    std::int64_t moves = SessionAssistant::MovesCount();
    if (lastMovesCount < moves) {  // moves were won or bought
        lastMovesCount = moves + 1;
    }
    if (!explosion.isOnce) {
        return true;
    }
    if (moves >= lastMovesCount) {
        return false;
    }
    lastMovesCount = moves;
    return true;
}

}  // namespace match3
