/*
 * Registers the group, level and variant as ABTestData's reflected fields.
 */
#include "core/settings/ABTestData.h"

namespace core {

FIELDS(ABTestData, groupId, level, variant)

}  // namespace core
