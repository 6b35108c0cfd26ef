#pragma once

#include "events/parts/CutscenePart.h"

namespace events {

// Tells in a scene that the event has begun; then its window opens. An event that begins while the
// player isn't in the park tells it when they are back.
//
//     - StartCutscenePart cutScene ActionsScriptableObjects/what_apples
class StartCutscenePart : public CutscenePart {
    REFLECTED(CutscenePart)

    bool showPopupAtFinish = true;
    bool doNotWaitForFinishPopup = true;  // the scene is over when the window opens
    bool inQuenue = true;                 // the window waits until no other is open

    void StartEvent() override { PlayInPark(); }
    void PlayCutScene(story::QuestObject* scene) override;
    void Load(const EventData::SEvent& record) override { SetViewed(record.viewedStartCutscene); }
    void Save(EventData::SEvent& record) const override { record.viewedStartCutscene = Viewed(); }

protected:
    void Play() override;
};

}  // namespace events
