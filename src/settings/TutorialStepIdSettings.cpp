/*
 * Registers the fields that tie tutorial steps to their numbers.
 */
#include "settings/TutorialStepIdSettings.h"

namespace settings {

FIELDS(TutorialStepId, stepId, tutorialId)
FIELDS(TutorialStepIdSettings, maxLevel, steps)

}  // namespace settings
