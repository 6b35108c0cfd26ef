#pragma once

#include <string>
#include <vector>

#include "engine/draw/PictureByName.h"
#include "engine/draw/PictureName.h"
#include "engine/draw/Renderer.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Gradient.h"

namespace engine {

// "life 0.6 0.2" is anything from 0.4 to 0.8.
struct Varied {
    REFLECTED()
    float middle = 0;
    float by = 0;
};

struct Particle {
    const Picture* picture = nullptr;  // null: a plain square
    Vec3 place;
    Vec3 speed;  // a second
    Vec2 size;
    float angle = 0;  // in degrees
    float spin = 0;   // a second
    Colour colour;
    float age = 0;
    float life = 1;  // both in seconds
};

// Many small pictures that fly away from the object and fade: sparks, leaves, confetti. For show
// only: no rule may look at them, but all can count on the times, which are the same in every run.
//
//     sparks: Particles spark drop, rate 0, burst 12, speed 300 80, life 0.5 0.2
class Particles : public Renderer {
    REFLECTED(Renderer)

    std::vector<PictureName> pictures;  // each particle has one of them
    std::vector<Colour> colours;        // and one of these
    bool glowing = false;               // brightens what is behind

    // When there are new ones.
    bool playAtOnce = true;  // each time the object is switched on
    bool loop = false;
    float seconds = 1;  // how long new ones come
    float rate = 10;    // a second
    int burst = 0;      // at once, when it begins
    int most = 1000;

    // How each of them starts and goes on; in units of the object.
    Vec2 area;             // they start anywhere in it
    float direction = 90;  // in degrees, 0 is to the right
    float spread = 360;
    Varied speed{100};
    Vec2 gravity;
    float drag = 0;  // 3 leaves a twentieth of the speed after a second
    Varied life{1};
    Varied pictureSize{32};  // of the longer side
    Varied angle;
    Varied spin;
    bool headFirst = false;  // its right end points to where it flies
    Curve sizeInLife;        // from 0 to 1, a part of the size; nothing: all of it
    Gradient colourInLife;
    bool leftBehind = false;  // where they are when the object moves on

    // With all particles below it.
    void Play();  // harmless while it plays
    void Stop();  // no new ones; the others fly on
    void Restart();
    bool IsPlaying() const;  // until the last one is gone

    // For this one alone.
    void RestartAlone();
    void SetEmitting(bool on) { emitting = on; }  // its time goes on
    void Emit(int count);
    Particle& EmitAt(Vec3 place, Colour colour);
    float LongestLife() const { return life.middle + life.by; }

    // To be changed at will. Those that somebody puts here live as long as they say.
    std::vector<Particle> all;

    void WhenEnabled() override;
    void WhenDisabled() override;
    void EachStep() override;
    void Paint(const Brush& brush) const override;

private:
    Particle New(int number = 0, int ofAll = 1);

    std::vector<PictureByName> shown;  // one for each of the pictures
    bool running = false;
    bool emitting = true;
    std::int64_t steps = 0;  // since it began
    float owed = 0;          // the part of a particle that is not due yet
    double end = 0;          // when the last one is gone, in game time
};

}  // namespace engine
