#include "engine/scene/Time.h"
#include "story/dialogue/UICharacterDialogueWindow.h"

namespace story {

// Says that the next line comes with a tap: by a leaf that bounces, and in words to whoever still
// waits.
class TapHint : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> leaf;
    engine::Ref<engine::SceneObject> words;
    float wordsAfter = 4;  // seconds

    void EachStep() override {
        const auto* talk = Object().FindAbove<UICharacterDialogueWindow>();
        const bool waits = talk && talk->WaitsForTap();
        seconds = waits ? seconds + engine::Time::StepSeconds : 0;
        leaf->SetActive(waits);
        words->SetActive(seconds > wordsAfter);
    }

private:
    float seconds = 0;
};

FIELDS(TapHint, leaf, words, wordsAfter)

}  // namespace story
