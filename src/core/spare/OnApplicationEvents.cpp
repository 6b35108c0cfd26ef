/*
 * Passes the application's focus, pause and quit notices on to events that can be wired in data.
 * The flags are handed on unchanged, so a listener must look at them to tell gaining focus from
 * losing it.
 */
#include "engine/scene/Component.h"

namespace core {

class OnApplicationEvents : public engine::Component {
    REFLECTED(engine::Component)
    engine::Event<bool> onApplicationFocus;
    engine::Event<bool> onApplicationPause;
    engine::Event<> onApplicationQuit;

    void WhenFocused(bool focused) override { onApplicationFocus(focused); }
    void WhenPaused(bool paused) override { onApplicationPause(paused); }
    void WhenQuitting() override { onApplicationQuit(); }
};

FIELDS(OnApplicationEvents, onApplicationFocus, onApplicationPause, onApplicationQuit)

}  // namespace core
