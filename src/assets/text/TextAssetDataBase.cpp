/*
 * Registers the list of assets that this database holds.
 */
#include "assets/text/TextAssetDataBase.h"

namespace assets {

FIELDS(TextAssetDataBase, assetDatas)

}  // namespace assets
