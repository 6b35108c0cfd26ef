#include "match3/board/ArtRootComponent.h"

namespace match3 {

FIELDS(ArtRootComponent)

}  // namespace match3
