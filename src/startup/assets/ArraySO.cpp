/*
 * Registers the array field of four array assets for reflection.
 */
#include "startup/assets/ArraySO.h"

namespace startup {

FIELDS(SpriteArraySO, array)
FIELDS(TextureArraySO, array)
FIELDS(GameObjectArraySO, array)
FIELDS(ObjectArraySO, array)

}  // namespace startup
