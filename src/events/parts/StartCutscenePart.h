#pragma once

#include "events/parts/CutscenePart.h"

namespace events {

// Tells in a scene that the event has begun; then its window opens.
//
//     - StartCutscenePart cutScene ActionsScriptableObjects/what_apples
class StartCutscenePart : public CutscenePart {
    REFLECTED(CutscenePart)

    bool showPopupAtFinish = true;
    bool doNotWaitForFinishPopup = true;  // the scene is over when the window opens
    bool inQuenue = true;                 // the window waits until no other is open

    void StartEvent() override;
    void PlayCutScene(story::QuestObject* scene) override;
    void Load(const EventData::SEvent& record) override { SetViewed(record.viewedStartCutscene); }
    void Save(EventData::SEvent& record) const override { record.viewedStartCutscene = Viewed(); }
};

}  // namespace events
