#include "game/products/BaseProductSource.h"
#include "story/graph/ActionManager.h"
#include "story/graph/QuestObject.h"

namespace story {

// A scene as a present.
class CutsceneSource : public game::BaseProductSource {
    REFLECTED(game::BaseProductSource)

    engine::Ref<QuestObject> cutsceneObject;

    int GetProductBalance() const override { return 0; }
    void DoAction(int) override {
        if (cutsceneObject) {
            cutsceneObject->ShowCutscene();
        }
    }
};

FIELDS(CutsceneSource, cutsceneObject)

}  // namespace story
