#include "match3/pieces/MushroomChip.h"

#include "match3/levels/files/BoardLetters.h"
#include "match3/levels/mechanics/PieceSpawner.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(MushroomChip)
FIELDS(SantaHat)
FIELDS(HeartDrop)

static const KnownPiece juice({.name = "JuiceChip",
                               .inCells = {ChipType::Strawberry},
                               .drawn = {ChipType::Strawberry},
                               .wanted = {ChipType::Strawberry},
                               .takes = TakesCovers::Rope,
                               .mayCome = JuiceMiniLogic::CanIGenerate});
static const KnownPiece hat({.name = "SantaHat",
                             .inCells = {ChipType::SantaHat},
                             .drawn = {ChipType::SantaHat},
                             .wanted = {ChipType::SantaHat}});
static const KnownPiece heartDrop({.name = "HeartDrop",
                                   .inCells = {ChipType::HeartDrop},
                                   .drawn = {ChipType::HeartDrop},
                                   .wanted = {ChipType::HeartDrop},
                                   .mayCome = JuiceMiniLogic::CanIGenerate});

template <ChipType Type>
static void Write(CellData& cell) {
    cell.id = static_cast<int>(Type);
}
static const PieceLetter letters[]{
    {"Ju", "JuiceChip", "jug of juice, for a basket", Write<ChipType::Strawberry>},
    {"Wi", "SantaHat", "winter hat, for a basket", Write<ChipType::SantaHat>},
    {"Hd", "HeartDrop", "heart, for a basket", Write<ChipType::HeartDrop>},
};

}  // namespace match3
