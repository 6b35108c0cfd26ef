#include "ui/badges/MainButton.h"

namespace ui {

FIELDS(MainButton, place, order)

}  // namespace ui
