#pragma once

#include <string>
#include <vector>

#include "engine/motion/Tween.h"

namespace ui {

// Lets one of several objects pop up, by its name, and the others shrink away.
class AnimationObjectsActivator : public engine::Component {
    REFLECTED(engine::Component)

    struct AnimationObjectData {
        REFLECTED()
        std::string animName;
        engine::Ref<engine::SceneObject> gObject;
        float animDuration = 0.33f;  // seconds

        engine::Vec3 baseScale;
        engine::Tween _tweener;

        void Show();
        void Hide();
    };

    std::vector<AnimationObjectData> animObjects;
    bool OnlyOneObjActive = true;

    void SetActiveObject(const std::string& animName, bool isActive);

    void WhenCreated() override;
    void WhenEnabled() override;
};

}  // namespace ui
