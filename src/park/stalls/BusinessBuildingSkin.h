#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/ClipPlayer.h"
#include "park/stalls/BusinessBuilding.h"

namespace park {

// One of the looks of a business.
class BusinessBuildingSkin : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<engine::SpriteRenderer> sprites;  // tinted as one
    engine::Ref<engine::SceneObject> readyState;   // the sign that it is ready; may be missing

    virtual void ChangeState(BusinessBuilding::State state);
    void SetReady(bool ready);
    void SetColor(engine::Colour colour);
};

// One that moves.
class BusinessAnimatedBuildingSkin : public BusinessBuildingSkin {
    REFLECTED(BusinessBuildingSkin)

    std::string clip;
    engine::Ref<engine::ClipPlayer> animator;

    void ChangeState(BusinessBuilding::State state) override;
};

}  // namespace park
