#pragma once

#include "engine/scene/SceneObject.h"

namespace game {

// A panel with a button for each prepared save. These lie in the bundles, as Saves/NAME.json.
class TestLoadSave : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::SceneObject> templateButton;

    void WhenEnabled() override;

private:
    bool _isInitialize = false;
};

}  // namespace game
