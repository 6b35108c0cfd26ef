#include "assets/AssetDataBase.h"

namespace assets {

FIELDS(SpriteDataBase, assetDatas)
FIELDS(TextureDataBase, assetDatas)
FIELDS(GameObjectDataBase, assetDatas)

}  // namespace assets
