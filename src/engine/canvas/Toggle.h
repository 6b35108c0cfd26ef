#pragma once

#include "engine/canvas/Button.h"

namespace engine {

// A button that stays on until it is pressed again. Its picture's name ends in "-on" or "-off", or
// its child "mark" is there only while it is on.
//
//     sound: Image "toggle-on", at right -48 0, size 160 80
//       + Toggle SetSound, on
class Toggle : public Button {
    REFLECTED(Button)

    // With its new state, also when code has set it. A click raises `clicked` after it.
    Event<bool> changed;

    bool IsOn() const { return on; }
    void SetOn(bool on);

    void WhenCreated() override { ShowState(); }

protected:
    void TakeClick() override;

private:
    void ShowState();

    bool on = false;
};

// Of the toggles below it, one is on at a time.
class ToggleGroup : public Component {
    REFLECTED(Component)

    bool mayBeOff = false;  // a click on the one that is on switches it off

    Toggle* TheOneOn() const;
};

}  // namespace engine
