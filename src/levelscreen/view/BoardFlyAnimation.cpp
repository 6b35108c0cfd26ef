/*
 * Turns a distance into a flight time and keeps the sequence of the current flight, which derived
 * classes fill in Build.
 */
#include "levelscreen/view/BoardFlyAnimation.h"

#include "engine/base/Random.h"

namespace levelscreen {

FIELDS(BoardFlyAnimation)

float BoardFlyAnimation::FlyTo(engine::Vec3 position, engine::Vec3, float) {
    // A distance of 8 at speed 8 takes between 0.8 and 1 second.
    float part = engine::Random::Flights().Range(0.8f, 1.f);
    float way = engine::Distance(Object().WorldPosition(), position) / Speed() * part;
    return Fly(position, SecondsBefore() + way).Duration();
}

engine::Sequence& BoardFlyAnimation::Fly(engine::Vec3 position, float seconds) {
    _sequence = engine::Sequence();
    Build(_sequence, position, seconds);
    return _sequence;
}

}  // namespace levelscreen
