#pragma once

#include <string>
#include <vector>

#include "engine/draw/PictureName.h"
#include "match3/board/AbilityRoot.h"
#include "match3/board/Immovable.h"
#include "match3/board/OncePerMove.h"

namespace match3 {

// A cell and its piece, out of play for as long as this holds them.
class CoveredCell {
public:
    CoveredCell() = default;
    explicit CoveredCell(Slot& slot);
    CoveredCell(CoveredCell&& other) noexcept { *this = std::move(other); }
    CoveredCell& operator=(CoveredCell&& other) noexcept;
    ~CoveredCell() { Release(); }

    void Release();

private:
    engine::Ref<Slot> slot;
    bool gravity = false;  // of the cell, as it was
    HeldLocks chip;
};

// Lies on a cell and on its piece, if there is one, and keeps both out of play until it is broken.
// Matches beside it and explosions break one level of it in each event on the board. All layers of
// that kind derive from it.
class Block : public Immovable {
    REFLECTED(Immovable)
    static constexpr Layer Place = Layer::Block;

    int level = 1;                             // hits that are left
    int color = -1;                            // of the matches that break it; -1: of all
    std::vector<engine::Colour> colors;        // that it is tinted with, by its own
    std::vector<engine::PictureName> sprites;  // for each level

    // Covers the cell. Before, whoever lays it sets its level and colour.
    void Initialize() override;

    bool ProcessMatchIn(Interact::MatchInfo) override { return true; }
    bool ProcessMatchNear(int nearId) override;
    bool ProcessExplodeIn(Interact::ExplosionInfo explosion) override;

    virtual void TryCrush();

protected:
    void ShowLevel();
    // The cell is free again and its piece in sight.
    void FreeCell();

    OncePerMove oncePerMove;

private:
    int eventCountBorn = 0;  // of the last hit
    CoveredCell covered;
};

}  // namespace match3
