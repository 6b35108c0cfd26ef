#include "ui/anim/AnimationObject.h"

#include "core/game/GameController.h"

namespace ui {

FIELDS(AnimationObject, ObjectName)

void AnimationObject::WhenCreated() {
    if (core::GameController* game = core::GameController::Instance()) {
        game->AddAnimationObject(*this);
    }
}

}  // namespace ui
