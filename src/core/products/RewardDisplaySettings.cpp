/*
 * Registers isShowIcon as the one reflected field of these settings.
 */
#include "core/products/RewardDisplaySettings.h"

namespace core {

FIELDS(RewardDisplaySettings, isShowIcon)

}  // namespace core
