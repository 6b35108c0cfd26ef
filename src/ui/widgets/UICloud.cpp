#include "ui/widgets/UICloud.h"

namespace ui {

FIELDS(UICloud)
METHODS(UICloud, Action)

}  // namespace ui
