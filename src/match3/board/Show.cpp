#include "match3/board/Show.h"

#include "match3/board/ClipLengths.h"
#include "match3/levels/LevelPanel.h"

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

// --- on the board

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

void Show::Number(const engine::Component& who, int number) {
    if (current) {
        current->ShowNumber(who, number);
    }
}

engine::Routine Show::HideBoard(float speed) {
    if (current) {
        co_await current->ShowBoardGone(speed);
    }
}

// --- around the board

void Show::Come(Turn turn) {
    if (current) {
        current->Follow(turn);
    }
}

void Show::Panel(Part part, int goal) {
    if (current) {
        current->ShowPanel(part, goal);
    }
}

void Show::MoreMoves(int count) {
    if (current) {
        current->ShowMoreMoves(count);
    }
}

engine::Vec3 Show::PlaceOf(Part part, int goal) {
    if (auto seen = current ? current->SeenPlace(part, goal) : std::nullopt) {
        return *seen;
    }
    switch (part) {
        case Part::Goal:
            return LevelPanel::GetCollectPanelSlotPos(goal).value_or(engine::Vec3());
        case Part::Energy:
            return LevelPanel::PlaceOfEnergy;
        default:
            return LevelPanel::PlaceOfMoves;
    }
}

void Show::Booster(core::BoosterType type, Waits waits) {
    if (current) {
        current->ShowBooster(type, waits);
    }
}

}  // namespace match3
