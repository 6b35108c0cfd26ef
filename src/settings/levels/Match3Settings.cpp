/*
 * Registers the list of level lines beside the main one.
 */
#include "settings/levels/Match3Settings.h"

namespace settings {

FIELDS(Match3Settings, match3List)

}  // namespace settings
