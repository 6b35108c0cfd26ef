#include "match3/moves/Flight.h"

#include "engine/base/Random.h"

namespace match3 {

float Flight::Seconds(engine::Vec3 from, engine::Vec3 to, float speed) {
    return SecondsOfPunch +
           engine::Distance(from, to) / speed * engine::Random::Flights().Range(0.8f, 1.f);
}

}  // namespace match3
