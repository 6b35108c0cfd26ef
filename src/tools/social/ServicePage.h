#pragma once

#include "engine/input/Keys.h"
#include "engine/scene/Component.h"

namespace tools {

// A page of another service, as a phone would lay it over the game. It sits on its canvas, whose
// reference is always seen whole: its cross must not lie outside when the screen is turned.
class ServicePage : public engine::Component, public engine::TakesBackKey {
    REFLECTED(engine::Component)

    virtual void Cancel();

    void WhenCreated() override;
    void EachStep() override;
    bool WhenBackKeyPressed() override;
};

}  // namespace tools
