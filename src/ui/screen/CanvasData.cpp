#include "ui/screen/CanvasData.h"

namespace ui {

FIELDS(CanvasData, overrideSorting, sortingLayer, sortingOrder)

}  // namespace ui
