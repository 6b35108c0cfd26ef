#pragma once

#include "core/util/MonoSingleton.h"

namespace sdk {

// Where the SDK's routines run. It stays as long as the game.
class KorvaneIdComponent : public core::SimpleMonoSingleton<KorvaneIdComponent> {
    REFLECTED(core::SimpleMonoSingleton<KorvaneIdComponent>)

    void WhenCreated() override;
};

}  // namespace sdk
