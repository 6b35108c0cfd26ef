/*
 * Asks the subclass for up to count pieces, one Place call each, and gives each piece that landed
 * in a slot an effect and a sound.
 */
#include "match3/products/Match3PieceSource.h"

#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(Match3PieceSource)

void Match3PieceSource::DoAction(int count) {
    // The board is looked up anew each round. A null from Place skips only the show, not the
    // rounds that follow.
    for (int i = 0; i < count && match3::FieldAssistant::HasMain(); ++i) {
        match3::Chip* placed = Place();
        if (placed && placed->GetSlot()) {
            match3::Show::Effect(match3::Constants::BOMB_APPEAR_EFFECT,
                                 placed->GetSlot()->Object().WorldPosition());
            match3::Show::Sound(match3::Constants::BOMB_CREATE_SOUND);
        }
    }
}

}  // namespace match3
