#pragma once

#include "engine/scene/Routine.h"
#include "levelscreen/input/BoosterHandlerVisitor.h"

namespace levelscreen {

// Four rockets fly from a cell over its whole row and column.
class CrossRocketBoosterHandlerVisitor : public BoosterHandlerVisitor {
    REFLECTED(BoosterHandlerVisitor)

    void OnClick(engine::Component& item) override;

protected:
    core::BoosterType Kind() const override { return core::BoosterType::CrossRocket; }

private:
    engine::Routine ApplyCrossRocketBoosterRoutine(engine::Ref<match3::Slot> slot,
                                                   engine::Ref<match3::RainbowChip> rainbow);
    engine::Routine Fly(engine::Ref<match3::Slot> start, match3::Side side);

    int flyingObjects = 0;
};

}  // namespace levelscreen
