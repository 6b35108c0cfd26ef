/*
 * Places a swap rocket by having the main FieldAssistant turn a random chip into one.
 */
#include "core/products/Match3SwapRocketSource.h"

#include "match3/board/FieldAssistant.h"

namespace core {

FIELDS(Match3SwapRocketSource)

match3::Chip* Match3SwapRocketSource::Place() const {
    return match3::FieldAssistant::Main().ReplaceRandomChipToSwapRocket();
}

}  // namespace core
