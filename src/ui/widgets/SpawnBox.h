#pragma once

#include "engine/scene/SceneObject.h"

namespace ui {

// A box out of which something comes. Its clip says when it has opened, and when it may go.
class SpawnBox : public engine::Component {
    REFLECTED(engine::Component)
    engine::Event<> OnComplete;

    void OnCompleteAnimationEvent() { OnComplete(); }
    void OnDestroyAnimationEvent() { Object().Destroy(); }
};

}  // namespace ui
