#include "match3/view/BoardShow.h"

#include "engine/motion/Tween.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/SoundLibrary.h"

namespace match3 {

using engine::SceneObject;
using engine::Tween;

FIELDS(BoardShow)

void BoardShow::ShowSound(std::string_view name, float delay) {
    engine::Mixer::Play(engine::SoundLibrary::Find(name), {.delay = delay});
}

void BoardShow::ShowEffect(std::string_view, engine::Vec3, float) {
    // Awaits AutoPushParticleEffect: take one from its pool.
}

void BoardShow::ShowClip(const engine::Component& who, std::string_view name, When) {
    // Awaits ChipAnimations: play the clip that the piece's kind has for it.
    SceneObject* art = who.Object().Child("art");
    if (!art) {
        return;
    }
    if (name == "Destroy") {
        Tween::Scale(art, 0, 0.1f).SetEase(engine::Ease::InQuad);
    } else if (name == "BumpDown") {
        Tween::PunchScale(art, {0.08f, -0.1f}, 0.2f, 2);
    } else if (name.starts_with("ChipMatchFail")) {
        bool sideways = name.ends_with("Left") || name.ends_with("Right");
        bool back = name.ends_with("Left") || name.ends_with("Down");
        float way = back ? -0.1f : 0.1f;
        Tween::Punch(art, sideways ? engine::Vec3(way, 0) : engine::Vec3(0, way), 0.25f, 2);
    }
}

void BoardShow::ShowStop(const engine::Component&) {}

void BoardShow::ShowFlight(const engine::Component& who, engine::Vec3 place, float seconds) {
    if (SceneObject* art = who.Object().Child("art")) {
        Tween::MoveInWorld(art, place, seconds).SetEase(engine::Ease::InQuad);
        Tween::Scale(art, 0.5f, seconds);
    }
}

}  // namespace match3
