/*
 * Registers assetDatas, the list behind the database of text styles.
 */
#include "startup/text/TextAssetDataBase.h"

namespace startup {

FIELDS(TextAssetDataBase, assetDatas)

}  // namespace startup
