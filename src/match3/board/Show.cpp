#include "match3/board/Show.h"

#include "match3/board/ClipLengths.h"

namespace match3 {

Show::~Show() {
    if (current == this) {
        current = nullptr;
    }
}

void Show::Sound(std::string_view name, float delay) {
    if (current) {
        current->ShowSound(name, delay);
    }
}

void Show::Effect(std::string_view name, engine::Vec3 place, float angle) {
    if (current) {
        current->ShowEffect(name, place, angle);
    }
}

void Show::Lightning(const engine::Component& from, const engine::Component& to) {
    if (current) {
        current->ShowLightning(from, to);
    }
}

float Show::Clip(const engine::Component& who, std::string_view name, When when) {
    if (current) {
        current->ShowClip(who, name, when);
    }
    return ClipLengths::Of(name);
}

void Show::StopClips(const engine::Component& who) {
    if (current) {
        current->ShowStop(who);
    }
}

void Show::Fly(std::string_view name, engine::Vec3 from, engine::Vec3 to, float seconds) {
    if (current) {
        current->ShowFly(name, from, to, seconds);
    }
}

void Show::FlyInto(const engine::Component& who, engine::Vec3 place, float seconds) {
    if (current) {
        current->ShowFlight(who, place, seconds);
    }
}

}  // namespace match3
