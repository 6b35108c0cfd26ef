/*
 * Hands each object to the game controller as it is created, if there is a controller by then.
 */
#include "ui/anim/AnimationObject.h"

#include "game/GameController.h"

namespace ui {

FIELDS(AnimationObject, ObjectName)

void AnimationObject::WhenCreated() {
    if (game::GameController* game = game::GameController::Instance()) {
        game->AddAnimationObject(*this);
    }
}

}  // namespace ui
