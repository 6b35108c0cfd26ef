#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// A little dragon that matches as a fruit of its colour. Matched or hit it flies off by itself, to
// where a goal needs help, and explodes there.
class DragonRocket : public Chip {
    REFLECTED(Chip)

    int explosionRadius = 0;
    float _flySpeed = 10;            // units of the board a second
    float _durationTresholdMin = 1;  // seconds that it flies at least
    float _durationTresholdMax = 3;  // and at most

    void Initialize(const CellData* cell) override;
    int Colour() const { return id; }
    void Activate();  // once

    bool DoMatch(Interact::MatchInfo) override;
    bool DoExplode(Interact::ExplosionInfo explosion) override;

    void WhenDestroyed() override;

private:
    engine::Routine Fly();
    engine::Routine FlyTo(engine::Ref<Slot> target, BusyHold matching);
    float Explode(Slot& from, Slot& at) const;
    float SecondsTo(engine::Vec3 place) const;

    bool _onProccess = false;
};

}  // namespace match3
