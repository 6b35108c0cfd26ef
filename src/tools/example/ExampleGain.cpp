/*
 * Writes a gain as text and lets it fly: Send(50) shows "+50". The flight is a plain member, so
 * the component has to pass its own end on to it.
 */
#include "engine/base/Format.h"
#include "ui/anim/FlyAnimationWithTextData.h"

namespace tools {

// Sends "+50" to a counter.
class ExampleGain : public engine::Component {
    REFLECTED(engine::Component)
    ui::FlyAnimationWithTextData flight;

    void Send(int gain) {
        flight.Send(engine::Format("+{0}", gain), nullptr, nullptr, ui::UIPopupWindow::Queue::No);
    }

    void WhenDestroyed() override { flight.OnDestroy(); }
};

FIELDS(ExampleGain, flight)
METHODS(ExampleGain, Send)

}  // namespace tools
