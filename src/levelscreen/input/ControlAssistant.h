#pragma once

#include <functional>

#include "engine/draw/Camera.h"
#include "engine/scene/SceneObject.h"
#include "match3/board/IInputHandler.h"

namespace match3 {
class Slot;
}  // namespace match3

namespace levelscreen {

class BoosterHandlerVisitor;

// Brings touches to the board. What a touch means is decided by one visitor at a time: normal play,
// a booster that was chosen, or nobody while SessionAssistant::inputLock is held.
class ControlAssistant : public engine::Component {
    REFLECTED(engine::Component)
    static constexpr engine::StepMoment Moment = engine::StepMoment::Input;

    static ControlAssistant& Main() { return *main; }
    static bool HasMain() { return main; }

    engine::Ref<engine::Camera> controlCamera;  // none: the main one

    // A tutorial leaves only some cells to be touched; without one all can be.
    std::function<bool(const match3::Slot&)> mayTouch;

    void SwitchContext(match3::IHandlerVisitor& visitor);
    void BeginNormalPlay();
    match3::IHandlerVisitor& Visitor() const { return *_handleVisitor; }

    // Visitors are components beside this one, made when they are first wanted.
    template <class T>
    static T& Shared() {
        return Main().Object().GetOrAdd<T>();
    }

    // --- one finger, at places of the board

    void OnPointerDown(engine::Vec2 place);
    void OnPointerMove(engine::Vec2 place);
    void OnPointerUp(engine::Vec2 place);

    void WhenCreated() override;
    void EachStep() override;

private:
    struct InputHandlerData {
        engine::Ref<match3::Slot> handler;
        engine::Vec2 downPressPosition;
        bool swapped = false;  // at most one swap a press
    };

    void FollowLock();
    match3::Slot* TouchedAt(engine::Vec2 place) const;
    engine::Vec2 PlaceOnBoard(engine::Vec2 screen) const;

    static inline engine::Ref<ControlAssistant> main;
    match3::IHandlerVisitor* _handleVisitor = nullptr;
    engine::Ref<BoosterHandlerVisitor> chosenBooster;
    InputHandlerData _pressed;
};

}  // namespace levelscreen
