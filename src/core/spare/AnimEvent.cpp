/*
 * Gives animation clips three methods to call on two particle systems: one that is only started,
 * and one that is started and stopped. The reference behind a method must be set before a clip
 * calls it.
 */
#include "engine/motion/Particles.h"

namespace core {

// Lets clips start and stop particles.
class AnimEvent : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Particles> ps;
    engine::Ref<engine::Particles> psLoop;

    void SetOn() { ps->Play(); }
    void SetOnLoop() { psLoop->Play(); }
    void SetOffLoop() { psLoop->Stop(); }
};

FIELDS(AnimEvent, ps, psLoop)
METHODS(AnimEvent, SetOn, SetOnLoop, SetOffLoop)

}  // namespace core
