/*
 * Names the fields of the record that settings can fill in.
 */
#include "ui/spare/CanvasData.h"

namespace ui {

FIELDS(CanvasData, overrideSorting, sortingLayer, sortingOrder)

}  // namespace ui
