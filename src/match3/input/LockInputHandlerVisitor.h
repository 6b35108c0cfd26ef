#pragma once

#include "engine/scene/Component.h"
#include "match3/board/IInputHandler.h"

namespace match3 {

// While the player must wait, touches do nothing.
class LockInputHandlerVisitor : public engine::Component, public IHandlerVisitor {
    REFLECTED(engine::Component)

    void OnClick(engine::Component&) override {}
    void OnSwap(engine::Component&, Side) override {}
};

}  // namespace match3
