#include "sdk/requests/KorvaneIdComponent.h"

namespace sdk {

FIELDS(KorvaneIdComponent)

void KorvaneIdComponent::WhenCreated() {
    engine::World::Current().KeepAcrossScenes(Object());
}

}  // namespace sdk
