#include "events/SpecialEventItem.h"
#include "events/parts/StartCutscenePart.h"

namespace events {

// Tells it at length to whoever sees such an event for the first time, and later in short.
class InitialCutscenePart : public StartCutscenePart {
    REFLECTED(StartCutscenePart)

    std::string saveKey;                                  // events that share it tell it once
    engine::Ref<story::QuestObject> alternativeCutscene;  // the short one; it may be missing

    void OnInit() override {
        auto* event = dynamic_cast<SpecialEventItem*>(EventItem.Get());
        m_AlreadyExist = event && event->Prefs().HasString(saveKey);
    }
    void PlayCutScene(story::QuestObject* scene) override {
        if (!m_AlreadyExist) {
            StartCutscenePart::PlayCutScene(scene);
        } else if (alternativeCutscene) {
            StartCutscenePart::PlayCutScene(alternativeCutscene);
        }
    }
    void OnComplete() override {
        StartCutscenePart::OnComplete();
        if (auto* event = dynamic_cast<SpecialEventItem*>(EventItem.Get())) {
            event->Prefs().SetString(saveKey, SAVE_VALUE);
        }
    }

private:
    static constexpr const char* SAVE_VALUE = "1";

    bool m_AlreadyExist = false;
};

FIELDS(InitialCutscenePart, saveKey, alternativeCutscene)

}  // namespace events
