#pragma once

#include "core/util/MonoSingleton.h"
#include "engine/base/Vector.h"

namespace sdk {

// Tells when the screen has another size, and once to begin with.
class ScreenSizeEventManager : public core::SimpleMonoSingleton<ScreenSizeEventManager> {
    REFLECTED(core::SimpleMonoSingleton<ScreenSizeEventManager>)
    engine::Event<> ScreenSizeChaned;

    void EachStep() override;

private:
    engine::Vec2 _size;
};

}  // namespace sdk
