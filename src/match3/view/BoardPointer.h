#pragma once

#include "engine/scene/Component.h"

namespace match3 {

class Chip;

// Whoever drags a piece to a side moves it there.
class BoardPointer : public engine::Component {
    REFLECTED(engine::Component)
    static constexpr engine::StepMoment Moment = engine::StepMoment::Input;

    // Awaits ControlAssistant: it takes touches in place of this one.
    void EachStep() override;

private:
    engine::Ref<Chip> pressed;
    engine::Vec3 pressedPlace;
};

}  // namespace match3
