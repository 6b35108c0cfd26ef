#pragma once

#include "engine/scene/Routine.h"
#include "events/pets/Match3LogicHelperPart.h"
#include "match3/board/Slot.h"

namespace events {

// A helper's work in one level. It sits beside the session and ends with it, whatever is in the
// air.
class HelperThrows : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<Match3LogicHelperPart> helper;

    void Begin();  // he throws as soon as the board is calm

    void WhenStarted() override { Introduce().Start(); }

private:
    engine::Routine Introduce();
    engine::Routine ThrowAll();
    engine::Routine Throw(int kind, engine::Ref<match3::Slot> goal);
};

}  // namespace events
