#include "engine/canvas/Toggle.h"

namespace core {

// Calls out how the toggle on its object stands: at the start, and whenever it changes.
class ToggleEvents : public engine::Component {
    REFLECTED(engine::Component)
    engine::Event<> _onToggleOn;
    engine::Event<> _onToggleOff;

    void WhenCreated() override {
        engine::Ref<engine::Toggle> toggle = Object().Get<engine::Toggle>();
        toggle->changed.Add(this, &ToggleEvents::Tell);
        Tell(toggle->IsOn());
    }

private:
    void Tell(bool on) { (on ? _onToggleOn : _onToggleOff)(); }
};

FIELDS(ToggleEvents, _onToggleOn, _onToggleOff)

}  // namespace core
