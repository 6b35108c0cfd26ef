#pragma once

#include "engine/scene/Component.h"

namespace levelscreen {

// Brings an effect back to its pool when its last particle is gone and its clip is over.
class AutoPushParticleEffect : public engine::Component {
    REFLECTED(engine::Component)

    void WhenEnabled() override;

private:
    void ComeBack();
    float Duration() const;
};

}  // namespace levelscreen
