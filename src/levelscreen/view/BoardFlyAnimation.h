#pragma once

#include "engine/motion/Sequence.h"
#include "ui/anim/FlyAnimation.h"

namespace levelscreen {

// How something flies over the board to where it is counted. Rules that wait for it say how long it
// takes; FlyTo draws that by its speed.
class BoardFlyAnimation : public ui::FlyAnimation {
    REFLECTED(ui::FlyAnimation)

    float FlyTo(engine::Vec3 position, engine::Vec3 scale, float timeScale) override;

    // It is there after so many seconds. What comes then, like fading, goes on a little longer.
    engine::Sequence& Fly(engine::Vec3 position, float seconds);

    void WhenDestroyed() override { _sequence.Complete(); }

protected:
    virtual float Speed() const = 0;  // units of the world a second
    virtual float SecondsBefore() const { return 0; }
    virtual void Build(engine::Sequence& flight, engine::Vec3 position, float seconds) = 0;

private:
    engine::Sequence _sequence;
};

}  // namespace levelscreen
