#pragma once

#include "engine/scene/Routine.h"
#include "match3/input/BoosterHandlerVisitor.h"

namespace match3 {

// Four rockets fly from a cell over its whole row and column.
class CrossRocketBoosterHandlerVisitor : public BoosterHandlerVisitor {
    REFLECTED(BoosterHandlerVisitor)

    void OnClick(engine::Component& item) override;

protected:
    core::BoosterType Kind() const override { return core::BoosterType::CrossRocket; }

private:
    engine::Routine ApplyCrossRocketBoosterRoutine(engine::Ref<Slot> slot,
                                                   engine::Ref<RainbowChip> rainbow);
    engine::Routine Fly(engine::Ref<Slot> start, Side side);

    int flyingObjects = 0;
};

}  // namespace match3
