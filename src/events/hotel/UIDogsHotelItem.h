#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/motion/Animator.h"
#include "engine/scene/Routine.h"

namespace events {

// A room behind its lock. A won level breaks that, and who is in there looks out.
class UIDogsHotelItem : public engine::Component {
    REFLECTED(engine::Component)

    static constexpr const char* BREAK_ANIMATION = "break";

    engine::Ref<engine::Image> mainImage;         // of who is in there
    engine::Ref<engine::SceneObject> lockObject;  // the closed room
    engine::Ref<engine::Animator> lockAnimator;
    engine::Ref<engine::SceneObject> nextObject;  // on the one that opens next
    engine::Ref<engine::SceneObject> completedObject;
    engine::Refs<engine::Label> levelText;
    float disableLockBackTime = 1.1f;  // seconds until the lock has fallen off

    void SetData(const std::string& picture, int level);
    void Show(int room, int opened);  // so many rooms are open
    engine::Routine Open();
};

}  // namespace events
