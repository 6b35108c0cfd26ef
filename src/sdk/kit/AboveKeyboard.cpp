#include <algorithm>

#include "engine/canvas/TextField.h"
#include "engine/input/HitTest.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

// Lifts its object as far as the field in which somebody writes there would lie behind the
// on-screen keyboard.
class AboveKeyboard : public engine::Component {
    REFLECTED(engine::Component)

    void EachLateStep() override {
        const float wanted = std::max(0.f, _lifted + MissingRoom());
        if (wanted != _lifted) {
            Object().SetPosition(Object().Position() + engine::Vec3(0, wanted - _lifted));
            _lifted = wanted;
        }
    }

private:
    // Below 0: so much less would do.
    float MissingRoom() const {
        constexpr float Between = 24;
        const float keyboard = engine::Input::KeyboardHeight();
        for (const auto* field : Object().FindAll<engine::TextField>()) {
            if (field->IsFocused() && keyboard > 0) {
                const engine::RectTransform& rect = *field->Object().Rect();
                return engine::PlaceOn(rect, {0, keyboard}).y + Between - rect.LocalRect().y;
            }
        }
        return -_lifted;
    }

    float _lifted = 0;
};

FIELDS(AboveKeyboard)

}  // namespace sdk
