/*
 * Registers the list of styles, which is inherited from AssetDataBase.
 */
#include "assets/spare/TextAssetDataBase.h"

namespace assets {

FIELDS(TextAssetDataBase, assetDatas)

}  // namespace assets
