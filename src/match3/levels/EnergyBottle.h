#pragma once

#include "engine/base/Event.h"
#include "engine/scene/Routine.h"

namespace match3 {

// Bombs fill it. When it is full, the level gives a rainbow for it and lets it run empty.
class EnergyBottle : public engine::Component {
    REFLECTED(engine::Component)

    float Liquid() const { return _liquid; }  // as it is seen: it rises and falls over time
    float MaxLiquid() const { return _maxLiquid; }
    void SetMaxLiquid(float most) { _maxLiquid = most; }
    bool Full() const { return _liquid >= _maxLiquid; }

    void AddLiquid(float count);  // lost while it is full
    void ResetBottle();

    engine::Event<EnergyBottle&> OnBottleFillingStart;
    engine::Event<EnergyBottle&> OnBottleLiquidChange;
    engine::Event<EnergyBottle&> OnBottleFillingFinish;
    engine::Event<EnergyBottle&> OnBottleFill;    // to the top
    engine::Event<EnergyBottle&> OnBottleUnfill;  // it has run empty

private:
    engine::Routine Fill();
    engine::Routine Drain();
    void MoveTowardsGoal(float unitsPerSecond);

    float _liquid = 0;
    float _maxLiquid = 0;
    float _liquidFactor = 0;  // where it goes
    bool _filling = false;    // it rises or falls
};

}  // namespace match3
