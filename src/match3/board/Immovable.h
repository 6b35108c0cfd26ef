#pragma once

#include "engine/scene/Routine.h"
#include "match3/board/ChipBehaviour.h"
#include "match3/board/Interact.h"

namespace match3 {

class Board;
class Slot;

// The places that a cell has for layers, one of each.
enum class Layer {
    Block,       // covers the cell: its piece, if any, is out of play
    Jelly,       // below the piece
    SteelPlate,  // below the piece
    Water,
    Plaid,
    Obstacle,
    Collector,
    Portal,
    Transporter,
    LizardHole
};
constexpr int LayerCount = 10;

// A layer that stays on its cell. A kind says which place it takes and overrides the hits that
// reach it; true means it has taken one:
//
//     class Jelly : public Immovable {
//         REFLECTED(Immovable)
//         static constexpr Layer Place = Layer::Jelly;
//         bool ProcessExplodeIn(Interact::ExplosionInfo explosion) override;
//
//     slot.Put(jelly);        slot.Get<Jelly>();        slot.Get(Layer::Jelly);
//
// It leaves its cell by itself when it is destroyed.
class Immovable : public ChipBehaviour {
    REFLECTED(ChipBehaviour)

    int id = 0;
    engine::Ref<Slot> slot;

    // It lies on its cell, and all other cells are there.
    virtual void Initialize() {}

    // A match of the piece in its cell, one beside it, an explosion.
    virtual bool ProcessMatchIn(Interact::MatchInfo) { return false; }
    virtual bool ProcessMatchNear(int /*nearId*/) { return false; }
    virtual bool ProcessExplodeIn(Interact::ExplosionInfo) { return false; }

    Chip* GetChip() const override;

    void WhenCreated() override;
    void WhenDestroyed() override;

private:
    engine::Ref<Board> board;
};

}  // namespace match3
