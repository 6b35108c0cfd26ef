#pragma once

#include "engine/motion/TweenData.h"

namespace engine {

// A tween that lies ready on its object and is started by its id:
//
//     panel: Image paper
//       + TweenAnimation open, property scale, from 0, to 1, ease OutBack
//
//     Tween::RestartAll(panel, "open");
class TweenAnimation : public Component, public TweenData {
    REFLECTED(Component)

    std::string id;
    bool playAtOnce = false;
    bool doNotWait = false;  // who waits for all animations of an object doesn't wait for this one
    Event<> completed;

    Tween tween;

    void WhenCreated() override;
    void WhenStarted() override;
};

}  // namespace engine
