/*
 * Holds one FIELDS entry for each REFLECTED witness of the header.
 */
#include "tests/engine/input/Witness.h"

namespace engine {

FIELDS(Witness)
FIELDS(PressWitness)
FIELDS(ClickWitness)
FIELDS(DragWitness)
FIELDS(HoverWitness)

}  // namespace engine
