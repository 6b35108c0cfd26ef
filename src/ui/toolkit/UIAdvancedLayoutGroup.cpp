#include "ui/toolkit/UIAdvancedLayoutGroup.h"

namespace ui {

FIELDS(UIAdvancedLayoutGroup)
METHODS(UIAdvancedLayoutGroup, RebuildLayout)

}  // namespace ui
