#pragma once

#include "engine/draw/PictureByName.h"
#include "engine/draw/Renderer.h"

namespace park {

class BaseCharacter;

// Somebody's round shadow on the ground. It lies where its object does.
class CharacterShadow : public engine::Component {
    REFLECTED(engine::Component)

    float width = 90;  // in points

    void SetActive(bool state) { SetEnabled(state); }
    float Strength() const;  // he may be fading

    void WhenCreated() override;

private:
    engine::Ref<BaseCharacter> character;
};

// Draws the shadows of all characters at once, so that nobody's falls on somebody else.
class CharactersShadowController : public engine::Renderer {
    REFLECTED(engine::Renderer)

    engine::PictureName picture;

    void Paint(const engine::Brush& brush) const override;

private:
    mutable engine::PictureByName shown;
};

}  // namespace park
