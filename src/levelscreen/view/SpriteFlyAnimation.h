#pragma once

#include "levelscreen/view/BoardFlyAnimation.h"
#include "ui/anim/FlyAnimationSettings.h"

namespace levelscreen {

// Jumps away from the board, flies on a bent way, and fades where it arrives.
class SpriteFlyAnimation : public BoardFlyAnimation {
    REFLECTED(BoardFlyAnimation)

    engine::Ref<ui::FlyAnimationSettings> settings;  // none: those of goals

protected:
    float Speed() const override { return Settings().flySpeed; }
    float SecondsBefore() const override;
    void Build(engine::Sequence& flight, engine::Vec3 position, float seconds) override;

private:
    const ui::FlyAnimationSettings& Settings() const;
};

}  // namespace levelscreen
