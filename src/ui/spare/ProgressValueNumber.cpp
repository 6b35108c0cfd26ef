/*
 * Writes a fraction into a label as a whole percentage, at the start and then only when the value
 * changes.
 */
#include "engine/base/Format.h"
#include "engine/base/Maths.h"
#include "engine/canvas/Label.h"

namespace ui {

// Tells a part from 0 to 1 in percent.
class ProgressValueNumber : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Label> _textField;
    float _value = 0;

    void OnProgressValueChanged(float value) {
        if (value != _value) {
            _value = value;
            Show();
        }
    }

    // Needed because a first value equal to _value would not reach the label through
    // OnProgressValueChanged.
    void WhenStarted() override { Show(); }

private:
    void Show() {
        // Halves go to the even number: 0.125 gives 12%, 0.375 gives 38%.
        _textField->SetText(engine::Format("{0}%", engine::RoundHalfEven(_value * 100)));
    }
};

FIELDS(ProgressValueNumber, _textField, _value)
METHODS(ProgressValueNumber, OnProgressValueChanged)

}  // namespace ui
