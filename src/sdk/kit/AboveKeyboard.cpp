#include <algorithm>

#include "engine/canvas/TextField.h"
#include "engine/input/HitTest.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

// Keeps the field in which somebody writes above the on-screen keyboard: its object gives up
// height from below, down to `least`, and is lifted as far as that isn't enough.
class AboveKeyboard : public engine::Component {
    REFLECTED(engine::Component)
    float least = 0;  // 0: it only lifts

    // What somebody is about to press stays where it is.
    void EachLateStep() override {
        if (engine::Input::Main().IsDown()) {
            return;
        }
        const engine::RectTransform* field = FocusedField();
        Shrink(field ? std::max(0.f, _given + _lifted + Missing(Rect())) : 0);
        Lift(field ? std::max(0.f, _lifted + Missing(*field)) : 0);
    }

private:
    engine::RectTransform& Rect() const { return *Object().Rect(); }

    // None while there is no keyboard.
    const engine::RectTransform* FocusedField() const {
        for (const auto* field : Object().FindAll<engine::TextField>()) {
            if (field->IsFocused() && engine::Input::KeyboardHeight() > 0) {
                return field->Object().Rect();
            }
        }
        return nullptr;
    }

    // Up to a little above the keyboard. Below 0: there is more room than that.
    static float Missing(const engine::RectTransform& rect) {
        constexpr float Between = 24;
        const float keyboard = engine::Input::KeyboardHeight();
        return engine::PlaceOn(rect, {0, keyboard}).y + Between - rect.LocalRect().y;
    }

    void Shrink(float wanted) {
        const float most = least > 0 ? std::max(0.f, Rect().Size().y + _given - least) : 0;
        const float more = std::min(wanted, most) - _given;
        if (more != 0) {
            Rect().SetSizeDelta(Rect().SizeDelta() - engine::Vec2(0, more));
            Move(more * (1 - Rect().Pivot().y));  // its upper edge stays
            _given += more;
        }
    }

    void Lift(float wanted) {
        if (wanted != _lifted) {
            Move(wanted - _lifted);
            _lifted = wanted;
        }
    }

    void Move(float up) {
        Rect().SetAnchoredPosition(Rect().AnchoredPosition() + engine::Vec2(0, up));
    }

    float _given = 0;
    float _lifted = 0;
};

FIELDS(AboveKeyboard, least)

}  // namespace sdk
