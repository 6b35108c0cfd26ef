/*
 * Lets scene files set Probe's fields and call its methods by name.
 */
#include "tests/engine/scene/Probe.h"

namespace engine {

FIELDS(Probe, label, friendObject, friendProbe, poked)
METHODS(Probe, Poke, Say, Fail)

}  // namespace engine
