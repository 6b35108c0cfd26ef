#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/SceneObject.h"

namespace park {

class BaseCharacter;

// A character as a picture: the one that shows where he looks and what he does. "keeper" has
// keeper-front-idle, keeper-back-walk-1 and so on, and for some of what he can do pictures like
// keeper-sit, or two that take turns: keeper-wave, keeper-wave-2. All look to the right and are
// mirrored for the left. A small animal may do without a back, and who swims without feet.
class Figure : public engine::SpriteRenderer {
    REFLECTED(engine::SpriteRenderer)

    std::string art;
    std::string hat;    // pictures HAT-front and HAT-back, that lie over all of his
    float stride = 43;  // points that he walks with one picture, so that no foot slides
    float feet = 30;    // how far above the picture's lower edge, in the picture's units

    static constexpr float SecondsToFade = 0.3f;  // nobody is there or gone all of a sudden

    bool IsVisible() const;  // the camera has him in view

    void WhenCreated() override;
    void WhenEnabled() override;
    void EachLateStep() override;
    void Paint(const engine::Brush& brush) const override;

private:
    void Turn();
    std::string Pose();
    std::string Step();
    std::string Drawn(const std::string& pose) const;
    bool IsDrawn(const std::string& pose) const;
    void Show(const std::string& name);

    engine::Ref<BaseCharacter> character;
    engine::Vec3 lastPlace;
    float walked = 0;  // points since the last change of foot
    bool otherFoot = false;
    bool looksAway = false;
    std::string shownPose;
    mutable engine::PictureByName shownHat;
};

// What somebody wears over each of his looks: a picture as wide as theirs, with the same feet.
class Garment : public Figure {
    REFLECTED(Figure)
};

}  // namespace park
