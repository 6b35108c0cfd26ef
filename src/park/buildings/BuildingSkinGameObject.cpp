/*
 * Shows the one of three objects that fits the building's state and hides the other two.
 */
#include "park/buildings/BuildingSkinGameObject.h"

#include "ui/toolkit/IfThere.h"

namespace park {

FIELDS(BuildingSkinGameObject, goBuildingState, goWaitingForButtonState, goBuildState)

void BuildingSkinGameObject::UpdateByState(Building::State state) {
    const bool builds = state == Building::State::Building;
    const bool waits = state == Building::State::WaitingForButton;
    ui::SetActiveIfThere(goBuildingState, builds);
    ui::SetActiveIfThere(goWaitingForButtonState, waits);
    // Takes in every state but the two above, so exactly one of the three is asked for at a time.
    ui::SetActiveIfThere(goBuildState, !builds && !waits);
}

}  // namespace park
