#include "sdk/support/SupportButtonData.h"

namespace sdk {

NAMES(MessageRole, User, Suppport, Bot, System)
FIELDS(MessageRoleData, roles, isRightOrientation)

}  // namespace sdk
