#include "events/parts/StartCutscenePart.h"

#include "events/CompositeEventItem.h"
#include "events/nodes/OpenEventPopupNode.h"
#include "story/graph/ActionManager.h"

namespace events {

FIELDS(StartCutscenePart, showPopupAtFinish, doNotWaitForFinishPopup, inQuenue)

void StartCutscenePart::StartEvent() {
    if (EventItem->IsEventEnd()) {
        return;
    }
    PlayCutScene(cutScene);
    if (showPopupAtFinish) {
        auto popup = std::make_unique<OpenEventPopupNode>();
        popup->Event = EventItem.Get();
        popup->DoNotWaitForFinish = doNotWaitForFinishPopup;
        popup->InQueue = inQuenue;
        story::ActionManager::Instance()->AddNodeAtFinish(std::move(popup));
    }
}

void StartCutscenePart::PlayCutScene(story::QuestObject* scene) {
    if (scene) {
        scene->ForEachAction<OpenEventPopupNode>(
            [this](OpenEventPopupNode& node) { node.Event = EventItem.Get(); });
    }
    CutscenePart::PlayCutScene(scene);
}

}  // namespace events
