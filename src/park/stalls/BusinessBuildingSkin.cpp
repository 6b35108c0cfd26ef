#include "park/stalls/BusinessBuildingSkin.h"

#include "ui/toolkit/IfThere.h"

namespace park {

FIELDS(BusinessBuildingSkin, sprites, readyState)
FIELDS(BusinessAnimatedBuildingSkin, clip, animator)

void BusinessBuildingSkin::ChangeState(BusinessBuilding::State state) {
    if (state != BusinessBuilding::State::Disable) {
        SetColor(
            engine::Colour().WithAlpha(state == BusinessBuilding::State::Transperent ? 0.5f : 1.f));
    }
}

void BusinessBuildingSkin::SetReady(bool ready) {
    ui::SetActiveIfThere(readyState, ready);
}

void BusinessBuildingSkin::SetColor(engine::Colour colour) {
    for (engine::SpriteRenderer* sprite : sprites) {
        sprite->colour = colour;
    }
}

void BusinessAnimatedBuildingSkin::ChangeState(BusinessBuilding::State state) {
    BusinessBuildingSkin::ChangeState(state);
    if (animator) {
        animator->Play(clip);
    }
}

}  // namespace park
