#include "ui/anim/AnimationObject.h"

#include "game/GameController.h"

namespace ui {

FIELDS(AnimationObject, ObjectName)

void AnimationObject::Register() {
    game::GameController* game = game::GameController::Instance();
    if (game && !m_Inited) {
        game->AddAnimationObject(*this);
        m_Inited = true;
    }
}

}  // namespace ui
