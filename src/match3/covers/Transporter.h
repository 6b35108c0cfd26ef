#pragma once

#include "match3/board/Immovable.h"
#include "match3/board/Side.h"

namespace match3 {

class Chip;

// One tile of a conveyor belt. A belt is a ring: what leaves its last tile comes back on the first,
// also when they lie apart. TransporterMiniLogic moves all belts after each move.
class Transporter : public Immovable {
    REFLECTED(Immovable)
    static constexpr Layer Place = Layer::Transporter;

    int TransportId = 0;  // the belt's number
    engine::Ref<Transporter> Next;
    engine::Ref<Transporter> Prev;
    bool Main = false;          // the belt's first tile
    bool Inverse = false;       // it runs from its end to its beginning
    float MoveDuration = 0.4f;  // seconds from tile to tile

    // On which side the other lies; Null when it is no neighbour.
    Side GetNeighborSide(const Transporter& other) const;

    void Initialize() override;

    // Asked of the first tile: the whole belt brings its pieces one tile further.
    engine::Routine Move();

private:
    std::vector<engine::Ref<Transporter>> TilesThatMove();
    bool CanMove() const;
    engine::Routine Receive(engine::Ref<Chip> chip, engine::Ref<Transporter> from);
    void ShowBelow(const Chip* chip) const;
    Side StraightSideTo(const Transporter& other) const;
    Side Way() const;
    void DrawBelt() const;
    engine::Vec3 PlaceOfArrow() const;
    void DrawRun(const Transporter& from) const;
};

}  // namespace match3
