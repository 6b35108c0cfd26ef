#include "ui/toolkit/CutOutImage.h"

namespace ui {

FIELDS(CutOutImage, borderRect)

}  // namespace ui
