/*
 * Has the board turn a random chip into a swap rocket, once for each Place call.
 */
#include "match3/products/Match3SwapRocketSource.h"

#include "match3/board/FieldAssistant.h"

namespace match3 {

FIELDS(Match3SwapRocketSource)

match3::Chip* Match3SwapRocketSource::Place() const {
    return match3::FieldAssistant::Main().ReplaceRandomChipToSwapRocket();
}

}  // namespace match3
