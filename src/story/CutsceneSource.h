#pragma once

#include "game/products/BaseProductSource.h"

namespace story {

class QuestObject;

// A scene as a present.
class CutsceneSource : public game::BaseProductSource {
    REFLECTED(game::BaseProductSource)

    engine::Ref<QuestObject> cutsceneObject;

    int GetProductBalance() const override { return 0; }
    void DoAction(int count) override;
};

}  // namespace story
