/*
 * Draws a character as a flat picture chosen from his rotation, animator state and the way he has
 * walked. Each late step Turn() settles the side he shows, Pose() names the wanted picture, and
 * Drawn() falls back to one that exists. Show() runs just when the name changes. Paint() adds the
 * hat over the body, using the same flipX and looksAway.
 */
#include "park/characters/Figure.h"

#include <cmath>
#include <numbers>

#include "engine/draw/Camera.h"
#include "engine/draw/Display.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Time.h"
#include "park/Ground.h"
#include "park/characters/BaseCharacter.h"
#include "park/characters/CharacterAnimatorController.h"

namespace park {

FIELDS(Figure, art, hat, stride, feet)
FIELDS(Garment)

void Figure::WhenCreated() {
    unit = 2;
    character = Object().FindAbove<BaseCharacter>();
}

void Figure::WhenEnabled() {
    // Starts unseen each time it is enabled, so a newly chosen skin fades in too.
    colour.a = 0;
    engine::Tween::Fade(this, 1, SecondsToFade);
}

void Figure::EachLateStep() {
    Turn();
    std::string pose = Pose();
    if (pose != shownPose) {
        shownPose = pose;
        Show(Drawn(pose));
    }
}

// He doesn't flicker between two pictures when he walks just between them.
void Figure::Turn() {
    float yaw = character->GetRotation() * std::numbers::pi_v<float> / 180;
    constexpr float Clearly = 0.15f;
    // Near zero the old side is kept: at 5 degrees the sine is 0.09 and nothing changes, at 350 it
    // is -0.17 and he is flipped.
    if (std::abs(std::sin(yaw)) > Clearly) {
        flipX = std::sin(yaw) < 0;
    }
    // Two limits, so that he doesn't waver: at 60 degrees the cosine is 0.5, which keeps him
    // turned away but doesn't turn him.
    looksAway = std::cos(yaw) > (looksAway ? 0.45f : 0.6f);
}

std::string Figure::Pose() {
    engine::Animator* animator =
        character->AnimController ? character->AnimController->Animator.Get() : nullptr;
    std::string state = animator ? animator->StateName() : "idle";
    if (state == "walk") {
        return (looksAway ? "back-walk-" : "front-walk-") + Step();
    }
    // Kept fresh while he isn't walking, or the first step would count all the way since the last
    // walk.
    walked = 0;
    lastPlace = character->GetPosition();
    if (state != "idle" && IsDrawn(state)) {
        constexpr std::int64_t StepsOfOne = 18;
        // Steps 0 to 17 show the first picture, 18 to 35 the second.
        bool isSecond = engine::Time::GameStep() / StepsOfOne % 2 == 1;
        std::string second = state + "-2";
        return isSecond && IsDrawn(second) ? second : state;
    }
    return looksAway ? "back-idle" : "front-idle";
}

std::string Figure::Step() {
    engine::Vec3 place = character->GetPosition();
    walked += Distance(place, std::exchange(lastPlace, place)) * Ground::Points;
    if (walked >= stride) {
        // The rest carries over: with a stride of 30, 33 walked changes the foot and leaves 3.
        walked = std::fmod(walked, stride);
        otherFoot = !otherFoot;
    }
    return otherFoot ? "2" : "1";
}

// The nearest one that there is.
std::string Figure::Drawn(const std::string& pose) const {
    constexpr std::string_view Back = "back-";
    if (IsDrawn(pose)) {
        return pose;
    }
    if (pose.starts_with(Back)) {
        // For example "back-walk-2" tries "front-walk-2", then "back-idle", then "front-idle",
        // which is returned unchecked.
        if (std::string front = "front-" + pose.substr(Back.size()); IsDrawn(front)) {
            return front;
        }
        if (IsDrawn("back-idle")) {
            return "back-idle";
        }
    }
    return "front-idle";
}

bool Figure::IsDrawn(const std::string& pose) const {
    return engine::Pictures::Find("park:" + art + "-" + pose) != nullptr;
}

void Figure::Show(const std::string& name) {
    picture = "park:" + art + "-" + name;
    // Size() depends on the picture just set, and a height of zero can't be divided by. With
    // height 100, unit 2 and feet 20 the origin is 0.1.
    if (Size().y > 0) {
        origin.y = feet / (Size().y * unit);
    }
}

void Figure::Paint(const engine::Brush& brush) const {
    SpriteRenderer::Paint(brush);
    const engine::Picture* worn =
        hat.empty() ? nullptr : shownHat.Find("park:" + hat + (looksAway ? "-back" : "-front"));
    if (worn) {
        engine::Vec2 size = worn->size / unit;
        // Flipping swaps the left and right corners, which mirrors the hat along with the body.
        float left = flipX ? size.x / 2 : -size.x / 2;
        float low = -feet / unit;
        float high = low + size.y;
        brush.Add({.image = worn->image,
                   .corners = {engine::Vec2(left, low), {-left, low}, {-left, high}, {left, high}},
                   .colours = colour});
    }
}

bool Figure::IsVisible() const {
    const engine::Camera* camera = engine::Camera::Main();
    if (!camera || !TakesPart()) {
        return false;
    }
    engine::Vec2 size = Size();
    // The object's place is taken as the figure's foot, so its middle lies half a height above.
    engine::Vec2 middle = Object().WorldPosition().Flat() + engine::Vec2(0, size.y / 2);
    engine::Vec2 away = middle - camera->Object().WorldPosition().Flat();
    float halfWidth = camera->halfHeight * engine::Display::Size().x / engine::Display::Size().y;
    return std::abs(away.x) < halfWidth + size.x / 2 &&
           std::abs(away.y) < camera->halfHeight + size.y / 2;
}

}  // namespace park
