#include "sdk/requests/KorvaneIdComponent.h"

#include "engine/scene/World.h"

namespace sdk {

FIELDS(KorvaneIdComponent)

void KorvaneIdComponent::WhenCreated() {
    engine::World::Current().KeepAcrossScenes(Object());
}

}  // namespace sdk
