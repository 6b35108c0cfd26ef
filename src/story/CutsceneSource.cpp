/*
 * Shows the linked scene once, whatever the count, and does nothing if none is linked.
 */
#include "story/CutsceneSource.h"

#include "story/graph/ActionManager.h"
#include "story/graph/QuestObject.h"

namespace story {

FIELDS(CutsceneSource, cutsceneObject)

void CutsceneSource::DoAction(int) {
    if (cutsceneObject) {
        cutsceneObject->ShowCutscene();
    }
}

}  // namespace story
