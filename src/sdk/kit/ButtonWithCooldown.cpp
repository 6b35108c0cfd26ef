#include "sdk/kit/ButtonWithCooldown.h"

#include <cmath>

#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

FIELDS(ButtonWithCooldown, FIELD_AS(_timeLeft, "timeLeft"))
METHODS(ButtonWithCooldown, ButtonClick)

void ButtonWithCooldown::ButtonClick() {
    if (_isAvaialable) {
        OnClick();
    }
}

void ButtonWithCooldown::SetCooldown(unsigned seconds) {
    _cooldown.Stop();
    _cooldown = Cooldown(seconds).Start();
}

engine::Routine ButtonWithCooldown::Cooldown(unsigned seconds) {
    _isAvaialable = false;
    SetBool("Available", false);
    // The letter with the code is read in another program, and that time counts as well.
    const double end = engine::Clock::SinceStart() + seconds;
    for (long left = seconds; left > 0; left = std::lround(end - engine::Clock::SinceStart())) {
        if (_timeLeft) {
            _timeLeft->SetText(engine::Format("{0}:{1:00}", left / 60, left % 60));
        }
        co_await engine::RealSeconds(1);
    }
    _isAvaialable = true;
    SetBool("Available", true);
}

}  // namespace sdk
