#pragma once

#include "park/characters/CharacterShadow.h"
#include "park/characters/MovementController.h"

namespace park {

// Flies: straight from point to point, and down to each of them in a spiral.
class BirdMovementController : public MovementController {
    REFLECTED(MovementController)

    float deltaAngle = 0.2f;
    float stretchX = 10;
    float stretchZ = 10;
    float shyness = 0;  // who comes so near makes it fly up

    void WhenCreated() override;
    void EachStep() override;

protected:
    void MakePathSmooth() override;
    void MoveMethod() override;
    bool IsInTheWay() const override { return false; }

private:
    bool IsSomebodyNear() const;

    engine::Ref<CharacterShadow> shadow;
};

}  // namespace park
