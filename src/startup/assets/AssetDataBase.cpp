/*
 * Registers assetDatas, inherited from the template, for each database here.
 */
#include "startup/assets/AssetDataBase.h"

namespace startup {

FIELDS(SpriteDataBase, assetDatas)
FIELDS(TextureDataBase, assetDatas)
FIELDS(GameObjectDataBase, assetDatas)

}  // namespace startup
