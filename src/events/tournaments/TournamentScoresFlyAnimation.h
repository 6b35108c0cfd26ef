#pragma once

#include "engine/motion/Curve.h"
#include "ui/anim/FlyAnimationWithTextObject.h"

namespace events {

// Points that hop up where they were won, fly to where they are counted, and become as large as the
// number there.
class TournamentScoresFlyAnimation : public ui::FlyAnimationWithTextObject {
    REFLECTED(ui::FlyAnimationWithTextObject)

    float punchDuration = 0.2f;
    engine::Curve _flyXCurve;
    engine::Curve _flyYCurve;
    float fontSizeDelay = 0;
    float endFontSize = 0;  // 0: as it is

    float FlyTo(engine::Vec3 position, engine::Vec3 scale, float timeScale) override;
};

}  // namespace events
