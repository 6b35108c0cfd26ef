/*
 * Registers an avatar's fields and reports it available when its conditions hold.
 */
#include "settings/avatars/AvatarItem.h"

#include "core/graph/Holds.h"

namespace settings {

FIELDS(AvatarItem, id, imageLink, key, isHide, conditions)

bool AvatarItem::IsAvailable() const {
    return core::AllHold(conditions);
}

}  // namespace settings
