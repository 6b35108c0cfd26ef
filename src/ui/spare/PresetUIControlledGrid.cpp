/*
 * Registers the grid settings by name; the copying is in the header.
 */
#include "ui/spare/PresetUIControlledGrid.h"

namespace ui {

FIELDS(PresetUIControlledGrid, padding, childAlignment, cellSize, spacing, startCorner, startAxis,
       m_Constraint, m_ConstraintCount, m_resizeContainer)

}  // namespace ui
