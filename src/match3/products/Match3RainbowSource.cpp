/*
 * Has the board turn a random chip into a rainbow, once for each Place call.
 */
#include "match3/products/Match3RainbowSource.h"

#include "match3/board/FieldAssistant.h"

namespace match3 {

FIELDS(Match3RainbowSource)

match3::Chip* Match3RainbowSource::Place() const {
    return match3::FieldAssistant::Main().ReplaceRandomChipToRainbow();
}

}  // namespace match3
