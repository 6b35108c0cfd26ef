/*
 * Runs a callback four seconds later in a routine on KorvaneIdComponent, which takes it by value
 * so that it outlives the caller.
 */
#include "sdk/desk/Patience.h"

#include "engine/scene/Routine.h"
#include "sdk/requests/KorvaneIdComponent.h"

namespace sdk {

constexpr float PatienceSeconds = 4;

static engine::Routine CallLater(std::function<void()> call) {
    co_await engine::Seconds(PatienceSeconds);
    call();
}

void CallWhenPatienceEnds(std::function<void()> call) {
    CallLater(std::move(call)).StartOn(KorvaneIdComponent::Instance());
}

}  // namespace sdk
