#include "match3/board/OncePerMove.h"

#include <utility>

#include "match3/moves/SessionAssistant.h"

namespace match3 {

bool OncePerMove::Lets(Interact::ExplosionInfo explosion) {
    return !explosion.isOnce ||
           std::exchange(lastMove, SessionAssistant::MovesMade()) != SessionAssistant::MovesMade();
}

}  // namespace match3
