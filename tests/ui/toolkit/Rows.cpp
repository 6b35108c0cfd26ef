#include "tests/ui/toolkit/Rows.h"

namespace ui {

FIELDS(FruitRow)

}  // namespace ui
