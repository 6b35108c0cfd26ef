#include "engine/scene/SceneObject.h"
#include "match3/board/Show.h"

namespace levelscreen {

// Leaves a short effect of the board where its object was.
class PushParticleOnDestroy : public engine::Component {
    REFLECTED(engine::Component)

    std::string particle;

    void WhenDestroyed() override { match3::Show::Effect(particle, Object().WorldPosition()); }
};

FIELDS(PushParticleOnDestroy, particle)

}  // namespace levelscreen
