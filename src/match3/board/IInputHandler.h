#pragma once

#include "engine/base/Vector.h"
#include "match3/board/Side.h"

namespace engine {
class Component;
}  // namespace engine

namespace match3 {

// What a touch means: normal play, a booster, or nothing while the input is locked. The board finds
// what was touched and calls back with it; `item` is the topmost thing that takes touches: a layer,
// an ability, a piece or an empty cell. Its exact type tells what it is.
class IHandlerVisitor {
public:
    virtual ~IHandlerVisitor() = default;

    virtual void OnActivate() {}
    virtual void OnDeactivate() {}

    virtual void OnClick(engine::Component& item) = 0;
    virtual void OnSwap(engine::Component& item, Side side) = 0;

    virtual bool Strikes() const { return false; }  // what is clicked is hit
};

// What a finger can touch on the board.
class IInputHandler {
public:
    virtual ~IInputHandler() = default;

    virtual void OnPointerDown(IHandlerVisitor& visitor) = 0;
    virtual void OnPointerUp(IHandlerVisitor& visitor) = 0;
    virtual void OnPointerClick(IHandlerVisitor& visitor) = 0;
    virtual void OnPointerSwap(IHandlerVisitor& visitor, Side side) = 0;
    virtual void OnPointerMove(IHandlerVisitor& visitor, engine::Vec2 place) = 0;
};

}  // namespace match3
