/*
 * Registers RebuildLayout by name, so that it can be called so.
 */
#include "ui/spare/UIAdvancedLayoutGroup.h"

namespace ui {

FIELDS(UIAdvancedLayoutGroup)
METHODS(UIAdvancedLayoutGroup, RebuildLayout)

}  // namespace ui
