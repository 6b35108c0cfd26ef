#include "social/teams/chat/UIChatMessageContainer.h"

namespace social {

FIELDS(UIChatMessageData, subject, otherPrefab, ownPrefab)
FIELDS(UIChatMessageContainer, items)

}  // namespace social
