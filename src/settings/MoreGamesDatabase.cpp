/*
 * Registers the fields that describe other games and their list.
 */
#include "settings/MoreGamesDatabase.h"

namespace settings {

FIELDS(ItemInfo, name, urlAndroid, urlIos, urlSite, imageLink)
FIELDS(MoreGamesDatabase, items)

}  // namespace settings
