#include "core/util/Whereabouts.h"

#include "core/types/GameConstants.h"
#include "engine/scene/World.h"

namespace core {

static bool IsIn(const char* scene) {
    return engine::World::Current().ActiveScene().Name() == scene;
}

bool Whereabouts::IsInPark() {
    return IsIn(GameConstants::MAIN_SCENE);
}

bool Whereabouts::IsInLevel() {
    return IsIn(GameConstants::MATCH3_SCENE);
}

}  // namespace core
