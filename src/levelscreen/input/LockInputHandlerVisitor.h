#pragma once

#include "engine/scene/Component.h"
#include "match3/board/IInputHandler.h"

namespace levelscreen {

// While the player must wait, touches do nothing.
class LockInputHandlerVisitor : public engine::Component, public match3::IHandlerVisitor {
    REFLECTED(engine::Component)

    void OnClick(engine::Component&) override {}
    void OnSwap(engine::Component&, match3::Side) override {}
};

}  // namespace levelscreen
