#include "match3/levels/EnergyBottle.h"

#include <algorithm>

#include "engine/scene/Time.h"

namespace match3 {

FIELDS(EnergyBottle)

void EnergyBottle::AddLiquid(float count) {
    if (Full()) {
        return;
    }
    _liquidFactor = std::clamp(_liquidFactor + count, 0.f, _maxLiquid);
    if (!_filling) {
        Fill().Start();
    }
}

void EnergyBottle::ResetBottle() {
    _liquidFactor = 0;
    Drain().Start();
}

void EnergyBottle::MoveTowardsGoal(float unitsPerSecond) {
    float step = unitsPerSecond * engine::Time::Delta();
    _liquid += std::clamp(_liquidFactor - _liquid, -step, step);
    OnBottleLiquidChange(*this);
}

engine::Routine EnergyBottle::Fill() {
    constexpr float UnitsPerSecond = 7;
    _filling = true;
    OnBottleFillingStart(*this);
    while (_liquid < _liquidFactor) {
        MoveTowardsGoal(UnitsPerSecond);
        co_await engine::NextStep();
    }
    _filling = false;
    OnBottleFillingFinish(*this);
    if (Full()) {
        OnBottleFill(*this);
    }
}

// What comes in meanwhile is filled in afterwards.
engine::Routine EnergyBottle::Drain() {
    constexpr float UnitsPerSecond = 90;
    _filling = true;
    while (_liquid > _liquidFactor) {
        MoveTowardsGoal(UnitsPerSecond);
        co_await engine::NextStep();
    }
    _filling = false;
    OnBottleUnfill(*this);
    if (_liquid < _liquidFactor) {
        Fill().Start();
    }
}

}  // namespace match3
