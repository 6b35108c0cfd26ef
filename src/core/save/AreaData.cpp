/*
 * Registers the reflected fields of AreaData and of its nested SAreaData.
 */
#include "core/save/AreaData.h"

namespace core {

FIELDS(AreaData::SAreaData, unlocked, key)
FIELDS(AreaData, areas)

}  // namespace core
