/*
 * Makes components from their type description alone, so the singleton templates that call this
 * cast the result to their own class.
 */
#include "core/util/MonoSingleton.h"

#include "engine/scene/World.h"

namespace core {

engine::Component& MakeAlone(const engine::Type& type) {
    return engine::World::Current().Create(type.shortName).Add(type);
}

engine::Component& MakeForAllScenes(const engine::Type& type) {
    engine::Component& made = MakeAlone(type);
    engine::World::Current().KeepAcrossScenes(made.Object());
    return made;
}

}  // namespace core
