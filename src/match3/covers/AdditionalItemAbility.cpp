/*
 * Passes matches and explosions on to the piece it hangs on, which is destroyed if the session is
 * playing and there is a piece.
 */
#include "match3/covers/AdditionalItemAbility.h"

#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(AdditionalItemAbility, collected)

void AdditionalItemAbility::Attack(bool notify) {
    if (SessionAssistant::IsPlaying() && GetChip()) {
        GetChip()->DestroyChip(notify ? Chip::Notify::Yes : Chip::Notify::No);
    }
}

// False leaves the hit open to others, unlike a Cover, which answers true to keep it. An explosion
// does the same, but always with notification.
bool AdditionalItemAbility::OnMatch(Interact::MatchInfo match) {
    Attack(match.notify);
    return false;
}

bool AdditionalItemAbility::OnExplode(Interact::ExplosionInfo) {
    Attack(true);
    return false;
}

}  // namespace match3
