/*
 * Plays a window's clips in routines that go on over several steps. Each routine waits for the
 * opposite clip to end, plays its own, waits for that and then calls finished. StopAnimation stops
 * the player, not the routines.
 */
#include "sdk/kit/WindowAnimatorController.h"

#include "engine/draw/Display.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

using engine::EndOfStep;
using engine::NextStep;

FIELDS(WindowAnimatorController)

static constexpr const char* OpenClip = "OpenWindow";
static constexpr const char* CloseClip = "CloseWindow";
static constexpr const char* IdleClip = "Idle";

// On a screen of 1080 by 1920 "OpenWindow" becomes "OpenWindowPortrait" if the player has that
// clip. A square screen takes the plain name.
std::string WindowAnimatorController::ClipName(const std::string& name) const {
    const engine::Vec2 screen = engine::Display::Size();
    const std::string upright = name + "Portrait";
    return screen.x < screen.y && Animation().Has(upright) ? upright : name;
}

void WindowAnimatorController::PlayOpenAnimation(std::function<void()> finished) {
    Open(std::move(finished)).Start();
}

void WindowAnimatorController::PlayCloseAnimation(std::function<void()> finished) {
    Close(std::move(finished)).Start();
}

void WindowAnimatorController::StopAnimation() {
    Animation().Stop();
}

engine::Routine WindowAnimatorController::Open(std::function<void()> finished) {
    const std::string closing = ClipName(CloseClip);
    while (Animation().IsPlaying(closing)) {
        co_await NextStep();
    }
    // Chosen after the wait, so that a screen turned in the meantime gets the right clip.
    const std::string opening = ClipName(OpenClip);
    Animation().Play(opening);
    if (Animation().Has(IdleClip)) {
        Animation().Queue(IdleClip);
    }
    co_await EndOfStep();
    // Asks for the opening clip by name, because the queued idle clip may play on after it.
    while (Animation().IsPlaying(opening)) {
        co_await NextStep();
    }
    finished();
}

engine::Routine WindowAnimatorController::Close(std::function<void()> finished) {
    const std::string opening = ClipName(OpenClip);
    while (Animation().IsPlaying(opening)) {
        co_await NextStep();
    }
    Animation().Play(ClipName(CloseClip));
    co_await EndOfStep();
    // Asks without a name: finished has to wait until no clip plays at all.
    while (Animation().IsPlaying()) {
        co_await NextStep();
    }
    finished();
}

}  // namespace sdk
