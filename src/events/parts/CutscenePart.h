#pragma once

#include "events/BaseEventPart.h"
#include "story/graph/QuestObject.h"

namespace events {

// A scene of the story that an event plays once.
class CutscenePart : public EventPart {
    REFLECTED(EventPart)

    engine::Ref<story::QuestObject> cutScene;

    bool Viewed() const { return m_Viewed; }  // to its end
    void SetViewed(bool viewed) { m_Viewed = viewed; }

    virtual void PlayCutScene(story::QuestObject* scene);  // behind those that play already
    virtual void OnComplete() { m_Viewed = true; }

    void OnInit() override {}

protected:
    // At once, or when the player is back from a level: the next time that an event runs may be
    // heard of there, and ends this one.
    void PlayInPark();
    virtual void Play() { PlayCutScene(cutScene); }

private:
    bool m_Viewed = false;
};

}  // namespace events
