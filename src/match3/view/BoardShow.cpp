/*
 * Turns what happens on the board into sounds, short-lived effects and movements of the pieces'
 * pictures. Effects are clones of the named children of one template: MakeEffect places them under
 * this object and sets the time of their removal, then the caller turns, stretches or flies them.
 * Pieces are animated through their child named art. A missing template, effect or art makes the
 * call do nothing.
 */
#include "match3/view/BoardShow.h"

#include "core/util/InvokeHelper.h"
#include "engine/base/Maths.h"
#include "engine/base/Random.h"
#include "engine/data/Assets.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Sequence.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "engine/sound/Mixer.h"
#include "match3/board/Utils.h"
#include "match3/moves/Flight.h"
#include "match3/view/BoardSounds.h"

namespace match3 {

using engine::SceneObject;
using engine::Tween;

FIELDS(BoardShow)

void BoardShow::ShowSound(std::string_view name, float delay) {
    // Awaits AudioAssistant: it plays them, and none twice at once.
    if (auto* sounds = engine::Assets::Get<BoardSounds>("match3:settings/BoardSounds")) {
        engine::Mixer::Play(sounds->Choose(name), {.delay = delay});
    }
}

// Awaits AutoPushParticleEffect: take one from its pool.
static SceneObject* MakeEffect(std::string_view name, engine::Vec3 place, SceneObject& parent) {
    // In seconds. The flyers of ShowFly live under this limit too, so their flight has to end
    // before it.
    constexpr float LongestEffect = 3;
    auto* effects = engine::Assets::Get<engine::Template>("match3:scenes/Effects");
    const SceneObject* kind = effects ? effects->Root().Child(name) : nullptr;
    if (!kind) {
        return nullptr;
    }
    SceneObject& effect = engine::World::Current().Clone(*kind, &parent);
    effect.SetWorldPosition(place);
    // The clone may be gone earlier, as ShowFly destroys it on arrival, so the delayed call holds
    // a Ref and tests it first.
    core::InvokeHelper::Invoke(
        [effect = engine::Ref(&effect)] {
            if (effect) {
                effect->Destroy();
            }
        },
        LongestEffect);
    return &effect;
}

void BoardShow::ShowEffect(std::string_view name, engine::Vec3 place, float angle) {
    if (SceneObject* effect = MakeEffect(name, place, Object())) {
        effect->SetAngles(effect->Angles() + engine::Vec3(0, 0, angle));
    }
}

void BoardShow::ShowLightning(const engine::Component& from, const engine::Component& to) {
    // Awaits SmoothLightning: draw one that follows both.
    engine::Vec3 start = from.Object().WorldPosition(), end = to.Object().WorldPosition();
    engine::Vec3 way = end - start;
    constexpr float DegreesPerRadian = 57.29578f;
    // The clone sits halfway, turned along the line and stretched by its length. From (0, 0) to
    // (3, 3) that is the place (1.5, 1.5), 45 degrees and an x scale of about 4.24.
    if (SceneObject* lightning = MakeEffect("Lightning", start + way / 2, Object())) {
        lightning->SetAngles({0, 0, engine::Atan2(way.y, way.x) * DegreesPerRadian});
        lightning->SetScale({way.Length(), 1, 1});
    }
}

void BoardShow::ShowClip(const engine::Component& who, std::string_view name, When when) {
    // Awaits ChipAnimations: all kinds have clips; none are made here.
    SceneObject* art = who.Object().Child("art");
    if (!art) {
        return;
    }
    const std::string clip(name);
    // A clip of that name wins over the tweens below. Only clips can be queued; the tweens start
    // at once, whatever when says.
    if (auto* player = art->Get<engine::ClipPlayer>(); player && player->Has(clip)) {
        when == When::Now ? player->Play(clip) : player->Queue(clip);
        return;
    }
    if (name == "Destroy") {
        Tween::Scale(art, 0, 0.1f).SetEase(engine::Ease::InQuad);
    } else if (name == "RainbowDefeat") {
        Tween::ShakeAngles(art, {0, 0, 14}, 4, 16);
    } else if (name == "BumpDown") {
        Tween::PunchScale(art, {0.08f, -0.1f}, 0.2f, 2);
    } else if (name.starts_with("ChipMatchFail")) {
        // Left gives (-0.1, 0), Right (0.1, 0), Down (0, -0.1), and another ending (0, 0.1).
        bool sideways = name.ends_with("Left") || name.ends_with("Right");
        bool back = name.ends_with("Left") || name.ends_with("Down");
        float way = back ? -0.1f : 0.1f;
        Tween::Punch(art, sideways ? engine::Vec3(way, 0) : engine::Vec3(0, way), 0.25f, 2);
    }
}

void BoardShow::ShowStop(const engine::Component&) {}

// First it is thrown to a side, then it goes its way and shrinks.
void BoardShow::ShowFly(std::string_view name, engine::Vec3 from, engine::Vec3 to, float seconds) {
    // Awaits SpriteFlyAnimation: the effect's own one flies it.
    constexpr float Throw = 0.45f;
    SceneObject* flyer = MakeEffect(name, from, Object());
    if (!flyer) {
        return;
    }
    // The throw is 0.45 long and points straight down, turned by up to 60 degrees to either side.
    float angle = engine::Random::Decoration().Range(-60.f, 60.f);
    engine::Vec3 aside = from + Utils::Rotate2DVec({0, -Throw}, angle);
    // The time left after the throw; seconds must exceed SecondsOfPunch for it to be positive.
    float way = seconds - Flight::SecondsOfPunch;
    // Joined tweens run along with the appended one before them. Different easing of x and y bends
    // the path: at half the time x has covered 25 percent and y about 29.
    engine::Sequence()
        .Append(
            Tween::MoveInWorld(flyer, aside, Flight::SecondsOfPunch).SetEase(engine::Ease::OutCirc))
        .Join(Tween::Scale(flyer, 1.25f, Flight::SecondsOfPunch).SetEase(engine::Ease::OutCirc))
        .Append(Tween::MoveXInWorld(flyer, to.x, way).SetEase(engine::Ease::InQuad))
        .Join(Tween::MoveYInWorld(flyer, to.y, way).SetEase(engine::Ease::InSine))
        .Join(Tween::Scale(flyer, 0.6f, way).SetEase(engine::Ease::InQuad))
        .OnComplete(flyer, [flyer] { flyer->Destroy(); });
}

void BoardShow::ShowFlight(const engine::Component& who, engine::Vec3 place, float seconds) {
    // Only the art travels; the piece's own object stays where it is.
    if (SceneObject* art = who.Object().Child("art")) {
        Tween::MoveInWorld(art, place, seconds).SetEase(engine::Ease::InQuad);
        Tween::Scale(art, 0.5f, seconds);
    }
}

}  // namespace match3
