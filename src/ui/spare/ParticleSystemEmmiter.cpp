#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "engine/motion/Particles.h"
#include "engine/scene/Time.h"

namespace ui {

using engine::Time;

// Bursts in a steady rhythm, for some time.
class ParticleSystemEmmiter : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Particles> system;
    int emisionCount = 1;
    float duration = 2;      // seconds
    float emitPause = 0.1f;  // from one burst to the next

    engine::Event<> OnEmit;
    engine::Event<> OnDestroy;  // when the particles of a burst are gone

    void Emit() {
        system->Emit(emisionCount);
        OnEmit();
        core::InvokeHelper::Invoke(IfAlive(this, &ParticleSystemEmmiter::TellGone),
                                   system->LongestLife());
    }

    // Once more; the first burst comes after a pause.
    void Reset() {
        steps = 0;
        stepsSinceBurst = 0;
        SetEnabled(true);
    }

    void WhenStarted() override { stepsSinceBurst = Time::StepsFor(emitPause); }

    void EachStep() override {
        if (Time::Delta() == 0) {
            return;
        }
        if (stepsSinceBurst >= Time::StepsFor(emitPause)) {
            Emit();
            stepsSinceBurst = 0;
        }
        ++stepsSinceBurst;
        if (++steps > Time::StepsFor(duration)) {
            SetEnabled(false);
        }
    }

private:
    void TellGone() { OnDestroy(); }

    std::int64_t steps = 0;
    std::int64_t stepsSinceBurst = 0;
};

FIELDS(ParticleSystemEmmiter, system, emisionCount, duration, emitPause, OnEmit, OnDestroy)
METHODS(ParticleSystemEmmiter, Emit, Reset)

}  // namespace ui
