/*
 * Plays a list of parts in a loop: waits out a part's delay, then emits its particles together and
 * adjusts each one.
 */
#include "ui/spare/ParticleSequence.h"

namespace ui {

FIELDS(ParticleSequence::EmitParams, position, color, size, life)
FIELDS(ParticleSequence::SequencePart, delay, emitParams)
FIELDS(ParticleSequence, particleSystem, sequence)

engine::Routine ParticleSequence::Play() {
    // With 3 parts i runs 0, 1, 2, 0; an empty list ends at once, before the remainder by zero.
    for (std::size_t i = 0; i < sequence.size(); i = (i + 1) % sequence.size()) {
        co_await engine::Seconds(sequence[i].delay);
        for (const EmitParams& params : sequence[i].emitParams) {
            engine::Particle& particle = particleSystem->EmitAt(params.position, params.color);
            if (params.size > 0) {
                // Scales both sides alike so that the longer becomes params.size: 2 by 1 with 4
                // gives 4 by 2.
                particle.size *= params.size / std::max(particle.size.x, particle.size.y);
            }
            if (params.life > 0) {
                particle.life = params.life;
            }
        }
    }
}

}  // namespace ui
