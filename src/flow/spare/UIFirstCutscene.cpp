#include "assets/AssetBundleObject.h"
#include "core/spare/CallbackEvent.h"

namespace flow {

// Plays a cutscene in the first scene of the game.
class UIFirstCutscene : public engine::Component {
    REFLECTED(engine::Component)
    assets::AssetBundleGameObject cutsceneReference;
    engine::Event<> onEnd;

    void WhenStarted() override {
        if (engine::Template* file = cutsceneReference.GetSource()) {
            if (auto* end = file->Make(&Object()).Get<core::CallbackEvent>()) {
                end->AddListener([self = engine::Ref(this)] { self->onEnd(); });
            }
        }
    }
};

FIELDS(UIFirstCutscene, cutsceneReference, onEnd)

}  // namespace flow
