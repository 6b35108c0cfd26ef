#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

class CollectingTask;
class LiquidBottle;

// A bottle that wants juice: fruit of the colour on its label flies into it as soon as no goal of
// the level wants it. When it is full it counts, runs out and wants the next colour; after the last
// one it goes.
class ColorBottle : public Chip {
    REFLECTED(Chip)

    // Throws std::invalid_argument when the level names no colour.
    void Initialize(const CellData* cell) override;

    int TargetColor() const { return colorEnumeration[_targetColorIndex]; }
    int GetColorCounts() const { return static_cast<int>(colorEnumeration.size()); }
    bool Filled() const;

    void DestroyChip(Notify) override {}
    bool DoMatchNear(int) override { return true; }
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }
    bool DoSwap(IHandlerVisitor&, Side) override { return true; }

    void WhenDestroyed() override;

private:
    void CreateTask();
    void RemoveTask();
    void OnTaskUpdate(CollectingTask& task);
    void SetLiquidSkin();
    void SetFilled(float filled);
    void OnProccesing(LiquidBottle& liquid);
    void OnFilled(LiquidBottle& liquid);
    void OnEmptied(LiquidBottle& liquid);
    void Leave();

    std::vector<int> colorEnumeration{-1};
    int _targetColorIndex = 0;
    engine::Ref<CollectingTask> _activateTask;  // fruit that it wants flies to this
};

}  // namespace match3
