/*
 * Makes, moves and paints small pictures kept in one list. Each step ages and moves those in the
 * list, drops the ones whose life is over, and then works out how many new ones are due and hands
 * that number to Emit, which makes them with New. Particles are kept in units of the world if
 * leftBehind is set and otherwise in those of the object, so New, EmitAt, EachStep and Paint must
 * all choose the same way.
 */
#include "engine/motion/Particles.h"

#include <algorithm>

#include "engine/base/Maths.h"
#include "engine/base/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace engine {

FIELDS(Varied, middle, by)
FIELDS(Particles, pictures, colours, glowing, playAtOnce, loop, seconds, rate, burst, most, area,
       direction, spread, speed, gravity, drag, life, pictureSize, angle, spin, headFirst,
       sizeInLife, colourInLife, leftBehind)
METHODS(Particles, Play, Stop, Restart, RestartAlone, SetEmitting, Emit)

namespace {

float Draw(Varied value) {
    return Random::Decoration().Range(value.middle - value.by, value.middle + value.by);
}

Vec2 Towards(float degrees) {
    float angle = degrees / DegreesInRadian;
    return {Cos(angle), Sin(angle)};
}

}  // namespace

// --- playing

void Particles::Play() {
    for (Particles* some : Object().FindAll<Particles>(Inactive::Include)) {
        if (!some->running) {
            some->RestartAlone();
        }
    }
}

void Particles::Stop() {
    for (Particles* some : Object().FindAll<Particles>(Inactive::Include)) {
        some->running = false;
    }
}

void Particles::Restart() {
    for (Particles* some : Object().FindAll<Particles>(Inactive::Include)) {
        some->RestartAlone();
    }
}

void Particles::RestartAlone() {
    running = true;
    steps = 0;
    owed = 0;
}

// Goes by the end times that Emit and EmitAt set, not by the lists, so particles put into the list
// by hand don't count.
bool Particles::IsPlaying() const {
    return std::ranges::any_of(Object().FindAll<Particles>(), [](const Particles* some) {
        return some->running || Time::Now() < some->end;
    });
}

void Particles::WhenEnabled() {
    if (playAtOnce) {
        RestartAlone();
    }
}

void Particles::WhenDisabled() {
    running = false;
    // The list is emptied below, so nobody should wait for its last particle.
    end = 0;
    all.clear();
}

// --- new ones

void Particles::Emit(int count) {
    // Room can be negative, as EmitAt doesn't heed the limit; the loop then makes nothing.
    int room = most - static_cast<int>(all.size());
    count = std::min(count, room);
    for (int i = 0; i < count; ++i) {
        all.push_back(New(i, count));
    }
    end = Time::Now() + LongestLife();
}

// Takes the place in units of the object. The reference holds only until the list next grows or
// loses a particle.
Particle& Particles::EmitAt(Vec3 place, Colour colour) {
    Particle one = New();
    one.place = leftBehind ? Object().ToWorld().Point(place) : place;
    one.colour = colour;
    end = Time::Now() + LongestLife();
    return all.emplace_back(one);
}

// Those that start together share out all directions.
Particle Particles::New(int number, int ofAll) {
    Random& random = Random::Decoration();
    Particle one;
    one.place.x = random.Range(-area.x / 2, area.x / 2);
    one.place.y = random.Range(-area.y / 2, area.y / 2);
    // Each gets a slice of its own and a chance direction within it: with spread 360, direction 90
    // and 12 at once, a slice is 30 degrees and the first runs from -90 to -60.
    float part = spread / static_cast<float>(ofAll);
    float first = direction - spread / 2 + part * static_cast<float>(number);
    float way = random.Range(first, first + part);
    one.speed = Towards(way) * Draw(speed);
    one.life = Draw(life);
    one.angle = Draw(angle) + (headFirst ? way : 0);
    one.spin = Draw(spin);
    float length = Draw(pictureSize);
    one.size = {length, length};
    if (!pictures.empty()) {
        // The list of pictures can be changed from outside, so this one is fitted to it before one
        // number is used for both.
        shown.resize(pictures.size());
        int number = random.Range(0, static_cast<int>(pictures.size()));
        one.picture = shown[number].Find(pictures[number]);
        Vec2 whole = one.picture ? one.picture->size : Vec2();
        // Scales the longer side to the length drawn: 64 by 32 with length 16 becomes 16 by 8. The
        // 1 prevents a division by 0 when there is no picture.
        one.size = whole * (length / std::max({whole.x, whole.y, 1.f}));
    }
    if (!colours.empty()) {
        one.colour = random.Pick(colours);
    }
    if (leftBehind) {
        const Matrix& place = Object().ToWorld();
        one.place = place.Point(one.place);
        one.speed = place.Direction(one.speed);
        one.size *= place.x.Length();
    }
    return one;
}

// --- each step

void Particles::EachStep() {
    float passed = Time::Delta();
    Vec3 pull = leftBehind ? Object().ToWorld().Direction(gravity) : Vec3(gravity);
    for (Particle& one : all) {
        one.age += passed;
        // Speed changes before place, so the new speed already counts in this step.
        one.speed += (pull - one.speed * drag) * passed;
        one.place += one.speed * passed;
        one.angle += one.spin * passed;
    }
    // Comes before the new ones are made, so these begin at age 0 and first move in the next step.
    std::erase_if(all, [](const Particle& one) { return one.age >= one.life; });

    if (!running || passed == 0) {
        return;
    }
    // At rate 10, a step of 0.02 seconds owes 0.2, so a particle comes about every fifth step. The
    // burst comes again with each loop, since steps goes back to 0.
    owed += rate * passed + (steps == 0 ? burst : 0);
    int due = static_cast<int>(owed);
    owed -= due;
    // What was due is already taken off, so nothing piles up while emitting is off.
    if (emitting && due > 0) {
        Emit(due);
    }
    if (++steps >= Time::StepsFor(seconds)) {
        steps = 0;
        running = loop;
    }
}

void Particles::Paint(const Brush& brush) const {
    const Matrix& view = leftBehind ? brush.worldToScreen : brush.toScreen;
    Brush pixels = brush;
    // The corners are worked out on the screen already and must not be transformed a second time.
    pixels.toScreen = Matrix();
    brush.list.SetBlend(glowing ? Blend::Add : Blend::Normal);
    for (const Particle& one : all) {
        float part = one.age / one.life;
        // An empty curve gives 0 and would hide everything, so it is asked for first.
        Vec2 half = one.size * (sizeInLife.keys.empty() ? 0.5f : sizeInLife.At(part) / 2);
        Vec2 along = Towards(one.angle);
        Vec2 middle = view.Point(one.place).Flat();
        Vec2 right = view.Direction(along * half.x).Flat();
        Vec2 up = view.Direction(Vec2(-along.y, along.x) * half.y).Flat();
        Colour shade = colour * one.colour * colourInLife.At(part);
        pixels.Add({.image = one.picture ? one.picture->image : WhiteImage,
                    .corners = {middle - right - up, middle + right - up, middle + right + up,
                                middle - right + up},
                    .colours = shade});
    }
}

}  // namespace engine
