/*
 * Registers match3List as the reflected field of Match3Settings.
 */
#include "match3/levels/Match3Settings.h"

namespace match3 {

FIELDS(Match3Settings, match3List)

}  // namespace match3
