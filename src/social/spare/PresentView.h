#pragma once

#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/motion/ClipPlayer.h"

namespace social {

// One of a row of presents that players get at certain levels. Whoever has the row says how each
// looks; what that means its file has wired to the events.
class PresentView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> targetLevel;
    engine::Ref<engine::SceneObject> tooltipPosition;
    engine::Ref<engine::Button> button;
    engine::Ref<engine::Image> image;
    engine::Ref<engine::ClipPlayer> presentAnimation;

    engine::Event<> OnEnabled;
    engine::Event<> OnDisabled;
    engine::Event<> OnDefault;
};

}  // namespace social
