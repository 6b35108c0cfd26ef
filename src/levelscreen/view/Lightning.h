#pragma once

#include <vector>

#include "engine/draw/Renderer.h"
#include "engine/motion/Curve.h"
#include "engine/scene/SceneObject.h"

namespace levelscreen {

// A bolt between two things. It fades when one of them is gone. This one is jagged, and its bends
// jump.
class Lightning : public engine::Renderer {
    REFLECTED(engine::Renderer)

    engine::Ref<engine::SceneObject> start;
    engine::Ref<engine::SceneObject> end;

    int bend = 2;               // points between its ends
    engine::Colour startColor;  // at its two ends
    engine::Colour endColor;
    engine::Colour haloColor;  // wider, behind the line
    float width = 0.07f;
    float haloWidth = 0.2f;
    float frequency = 3;  // jumps a second
    float fadeSpeed = 1;  // a second

    void Fade() { destroing = true; }

    void EachLateStep() override;
    void Paint(const engine::Brush& brush) const override;

protected:
    virtual void Move() {}
    virtual std::vector<engine::Vec3> Line() const;  // in the world

    engine::Vec3 a;  // where its ends are, or were last
    engine::Vec3 b;

private:
    void PaintLine(const engine::Brush& brush, float wide, engine::Colour from,
                   engine::Colour to) const;

    float alpha = 0;
    bool destroing = false;
};

// The same, but round where that one has corners.
class SmoothLightning1 : public Lightning {
    REFLECTED(Lightning)
    float smoothness = 1;

protected:
    std::vector<engine::Vec3> Line() const override;
};

// Grows from one thing to the other and winds like a snake.
class SmoothLightning : public Lightning {
    REFLECTED(Lightning)

    engine::Curve lineCurve;    // to the side, running along the line
    engine::Curve factorCurve;  // how much of that there is where
    float speed = 10;           // of the wave, in rounds a second
    float minLength = 2;        // a shorter one winds less
    float moveSpeed = 5;        // at which it grows

    SmoothLightning() { bend = 10; }

protected:
    void Move() override;
    std::vector<engine::Vec3> Line() const override;

private:
    float distance = 1;  // its drawn length
    float shift = 0;
};

}  // namespace levelscreen
