#pragma once

#include <array>
#include <cstdint>

#include "core/types/BoosterType.h"
#include "match3/board/AbilityRoot.h"
#include "match3/board/BoardChanges.h"
#include "match3/board/IInputHandler.h"
#include "match3/board/Immovable.h"
#include "match3/board/SlotForChip.h"

namespace match3 {

class SlotGenerator;
class SlotGravity;

// One cell of the board: who its neighbours are, what lies on it, and in which order all that is
// hit.
class Slot : public AbilityRoot, public IInputHandler {
    REFLECTED(AbilityRoot)

    int x = 0;
    int y = 0;

    Watched<bool> passable = false;  // pieces fall through it without stopping
    Watched<bool> gravity = false;   // pieces may fall into it
    Watched<bool> honey = false;
    Watched<bool> water = false;
    bool AlreadyGenerated = false;  // the steps that create the board leave it alone

    // From which side the last match beside it came: 0 right, 1 below, 2 left, 3 above.
    int matchSide = 0;

    int part = 0;  // of a level that goes on and on, from which the cell is

    void SetCell(Cell cell);
    int X() const override { return x; }
    int Y() const override { return y; }
    Cell GetCell() const { return {x, y}; }

    // Its piece follows by itself. Only a board that scrolls moves its cells.
    void MoveTo(engine::Vec3 place);

    // --- neighbours; null where there is no cell, or a wall stands between

    Slot* GetNearSlot(Side side) const { return near[static_cast<int>(side)]; }
    Slot* operator[](Side side) const { return GetNearSlot(side); }
    void SetNearSlot(Side side, Slot* slot);

    // On the straight sides alone.
    bool HasWall(Side side) const { return GetWall(side) != nullptr; }
    engine::Component* GetWall(Side side) const { return walls[static_cast<int>(side)]; }
    void SetWall(Side side, engine::Component* wall);

    // --- layers

    Immovable* Get(Layer layer) const { return layers[static_cast<int>(layer)]; }
    template <class T>
    T* Get() const {
        return static_cast<T*>(Get(T::Place));
    }
    template <class T>
    void Put(T& layer) {
        Put(layer, T::Place);
    }
    void Put(Immovable& layer, Layer place);
    void Take(Immovable& layer);  // it lies there no more

    // Also a piece that is as good as a block: a crate with something in it.
    bool HasBlock() const;

    // --- its piece

    Chip* GetChip() const { return slotForChip ? slotForChip->GetChip() : nullptr; }
    void SetChip(Chip* chip);  // null empties it
    SlotForChip& Holder() const { return *slotForChip; }
    SlotGravity& Gravity() const { return *slotGravity; }
    SlotGenerator* Generator() const;  // null when no pieces begin here

    // --- hits

    enum class SameStep { Ignore, HitAgain };
    // One match at most in each step, unless it must be hit again.
    void ProcessMatch(Interact::MatchInfo match, SameStep sameStep = SameStep::Ignore);
    // Tells the four neighbours that pieces of this id have matched here.
    void ProcessMatchNear(int nearId);
    void ProcessExplode(Interact::ExplosionInfo explosion);
    // False when nothing took it.
    bool ProcessBooster(core::BoosterType booster);

    bool DoMatch(Interact::MatchInfo) override { return true; }
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int nearId) override;
    void DoFocused() override {}
    void DoUnfocused() override {}
    bool DoClick(IHandlerVisitor& visitor) override;
    bool DoSwap(IHandlerVisitor& visitor, Side side) override;

    // --- touches

    void OnPointerDown(IHandlerVisitor& visitor) override { OnPressDown(visitor); }
    void OnPointerUp(IHandlerVisitor& visitor) override { OnPressUp(visitor); }
    void OnPointerClick(IHandlerVisitor& visitor) override;
    void OnPointerSwap(IHandlerVisitor& visitor, Side side) override;
    void OnPointerMove(IHandlerVisitor& visitor, engine::Vec2 place) override {
        OnMove(visitor, place);
    }

    // --- looks

    // The highlight fades in and out.
    void ShowSelection(float seconds = 0, float delay = 0);
    void HideSelection(float seconds = 0, float delay = 0);

    int GetInstanceLayer() const override;
    void SetInstanceLayer(int) override;  // throws, like the next two: a cell is nobody's
    AbilityRoot* GetRoot() const override;
    void SetRoot(AbilityRoot*) override;

    // Finds its neighbours. Once, until ReInitialize.
    void Initialize();
    void ReInitialize();

    void WhenCreated() override;
    void WhenDestroyed() override;

private:
    void CutWalledLinks();
    void CutLink(Side side);

    std::array<Slot*, 9> near{};
    std::array<engine::Ref<engine::Component>, 9> walls;
    std::array<engine::Ref<Immovable>, LayerCount> layers;
    SlotForChip* slotForChip = nullptr;
    SlotGravity* slotGravity = nullptr;
    engine::Ref<SlotGenerator> slotGenerator;
    bool initialized = false;
    std::int64_t _lastMatchFrame = 0;
    std::int64_t _lastMatchNearFrame = 0;
};

}  // namespace match3
