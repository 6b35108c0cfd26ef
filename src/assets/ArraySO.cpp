#include "assets/ArraySO.h"

namespace assets {

FIELDS(SpriteArraySO, array)
FIELDS(TextureArraySO, array)
FIELDS(GameObjectArraySO, array)
FIELDS(ObjectArraySO, array)

}  // namespace assets
