#include "match3/board/Portal.h"

namespace match3 {

FIELDS(Portal)

}  // namespace match3
