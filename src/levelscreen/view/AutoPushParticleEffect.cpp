/*
 * Works out how long an effect can be seen and gives it back to the pool above it after that time.
 * The wait is measured anew each time the object is switched on.
 */
#include "levelscreen/view/AutoPushParticleEffect.h"

#include <algorithm>

#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Particles.h"
#include "engine/scene/SceneObject.h"
#include "levelscreen/view/PoolManager.h"

namespace levelscreen {

FIELDS(AutoPushParticleEffect)

void AutoPushParticleEffect::WhenEnabled() {
    core::InvokeHelper::Invoke(engine::IfAlive(this, &AutoPushParticleEffect::ComeBack),
                               Duration());
}

void AutoPushParticleEffect::ComeBack() {
    if (auto* pool = Object().FindAbove<PoolManager>()) {
        pool->Push(Object());
    }
}

float AutoPushParticleEffect::Duration() const {
    float seconds = 0;
    for (const auto* particles : Object().FindAll<engine::Particles>()) {
        // A particle born at the last moment of emission still lives its whole life, so both times
        // add up: 2 seconds of emission and a longest life of 1.5 give 3.5.
        float emitting = particles->rate > 0 ? particles->seconds : 0;
        seconds = std::max(seconds, emitting + particles->LongestLife());
    }
    for (const auto* player : Object().FindAll<engine::ClipPlayer>()) {
        seconds = std::max(seconds, player->Length(player->startClip));
    }
    return seconds;
}

}  // namespace levelscreen
