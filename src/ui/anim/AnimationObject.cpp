#include "ui/anim/AnimationObject.h"

#include "core/game/GameController.h"

namespace ui {

FIELDS(AnimationObject, ObjectName)

void AnimationObject::Register() {
    core::GameController* game = core::GameController::Instance();
    if (game && !m_Inited) {
        game->AddAnimationObject(*this);
        m_Inited = true;
    }
}

}  // namespace ui
