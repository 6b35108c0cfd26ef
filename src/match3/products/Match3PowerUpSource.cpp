/*
 * Has the board turn a random plain piece into a power-up of radius m_Radius, once for each Place
 * call.
 */
#include "match3/products/Match3PowerUpSource.h"

#include "match3/board/FieldAssistant.h"

namespace match3 {

FIELDS(Match3PowerUpSource, m_Radius)

match3::Chip* Match3PowerUpSource::Place() const {
    return match3::FieldAssistant::Main().ReplaceRandomChipToPowerup(m_Radius,
                                                                     match3::Pieces::PlainOnly);
}

}  // namespace match3
