/*
 * Puts the first pieces into the slots of a board, as one of the creation steps that Board::Grow
 * runs. GenerateChips walks the level's cells, turns each into a piece number, draws a colour
 * where the level leaves it open, and has CreateChip make the piece. ColourMap holds the colours
 * known so far, so that drawn pieces can avoid those of their neighbours. Cells whose piece comes
 * from another step, and slots that were filled before, are passed over.
 */
#include <algorithm>

#include "engine/base/Log.h"
#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/covers/Obstacle.h"
#include "match3/levels/chipsets/ChipSet.h"
#include "match3/pieces/Chip.h"
#include "match3/pieces/KnownPiece.h"

// The pieces that a board begins with.

namespace match3 {

namespace {

using Generation = Constants::FieldGeneration;

// Its piece comes from another step.
bool IgnoreCell(const CellData& cell) {
    constexpr ChipType filledElsewhere[]{ChipType::NoChip, ChipType::BidirectionalDrill,
                                         ChipType::ColorBottle, ChipType::MultiSlotBlock,
                                         ChipType::Ladybug};
    return std::ranges::count(filledElsewhere, static_cast<ChipType>(cell.fruit)) || cell.rock ||
           cell.mud > 0 || !cell.oldMud.empty() || Obstacle::IsWantedIn(cell) || cell.ladyBug > 0 ||
           cell.isFruitBox || cell.isChipsFountainWell;
}

int GetChipId(const CellData& cell) {
    if (!cell.exists || IgnoreCell(cell)) {
        return Generation::IGNORE_CHIP_MAP_CONST;
    }
    // An id of its own wins over the fruit. A fruit of -1 asks for a random colour and becomes -2
    // here.
    if (cell.id != -1) {
        return cell.id;
    }
    return cell.fruit == -1 ? Generation::RANDOM_CHIP_MAP_CONST : cell.fruit;
}

// The colour by which others match with it.
int GetChipMatchId(const CellData& cell) {
    int id = GetChipId(cell);
    // A firework matches by cornColor; other named pieces answer with their fruit, even where the
    // cell has an id as well.
    if (id == static_cast<int>(GsChipType::Firework)) {
        return cell.cornColor;
    }
    return id == Generation::IGNORE_CHIP_MAP_CONST || id == Generation::RANDOM_CHIP_MAP_CONST
               ? id
               : cell.fruit;
}

// The colours of the level's cells; random ones join as they are drawn.
class ColourMap {
public:
    explicit ColourMap(FieldData& data) : width(data.Width()), height(data.Height()) {
        for (int x = 0; x < width; ++x) {
            for (int line = 0; line < height; ++line) {
                ids.push_back(GetChipMatchId(data.GetCell(x, line)));
            }
        }
    }

    void Set(int x, int line, int id) { ids[x * height + line] = id; }

    // One that none of the four neighbours has, if the level has one.
    int Draw(int x, int line) const {
        // Drawing comes first, so that the chipset decides. When all 31 draws clash, the first
        // colour that fits and has a weight is taken, and failing that the last draw, though a
        // neighbour has it.
        constexpr int MostDraws = 31;
        int id = 0;
        for (int i = 0; i < MostDraws; ++i) {
            id = ChipSet::GetRandomChipId();
            if (!IsBeside(x, line, id)) {
                return id;
            }
        }
        // The only one that fits may come seldom.
        for (auto [colour, weight] : ChipSet::GetChipset().GetColorWeightlist()) {
            if (weight > 0 && !IsBeside(x, line, colour)) {
                return colour;
            }
        }
        engine::Log::Warning(
            "<color=red>[Fieldssistant.GetRandomChipId] Prevent infinity loop!</color>");
        return id;
    }

private:
    // Neighbours below and to the right may still be undrawn. They hold -2 until then, which no
    // fruit equals, while those that the level names already count.
    bool IsBeside(int x, int line, int id) const {
        return id == At(x, line + 1) || id == At(x, line - 1) || id == At(x + 1, line) ||
               id == At(x - 1, line);
    }

    int At(int x, int line) const {
        bool inside = x >= 0 && line >= 0 && x < width && line < height;
        return inside ? ids[x * height + line] : Generation::DEFAULT_CHIP_ID;
    }

    int width;
    int height;
    std::vector<int> ids;
};

// The level's own ice and ropes.
void LayCovers(Chip* chip, const CellData& cell, TakesCovers takes = TakesCovers::IceAndRope) {
    if (chip && takes != TakesCovers::None) {
        // Pieces that don't take ice still get the cell's locks.
        int ice = takes == TakesCovers::IceAndRope ? cell.ice : 0;
        FieldAssistant::Main().Cover(*chip, cell.locks, ice);
    }
}

void CreatePowerup(Slot& slot, const CellData& cell) {
    constexpr int Rocket = 41, Rainbow = 5;
    Board& field = FieldAssistant::Main();
    // Tested first, since 41 would also pass for a rainbow, which is 5 and up.
    if (cell.bombPower == Rocket) {
        field.GetNewSwapRocket(slot);
    } else if (cell.bombPower >= Rainbow) {
        if (Chip* rainbow = field.GetNewRainbow(slot)) {
            field.Cover(*rainbow, 0, cell.ice);
        }
    } else if (cell.mud < 1 && cell.oldMud != "GROUND_WITH_BOMB" &&
               cell.oldMud != "GROUND_WITH_FIRECRACKER") {  // else it lies in the ground
        // Bombs count from 1 in the level and from 0 here: a bombPower of 3 makes power 2.
        LayCovers(field.AddPowerup(slot, cell.bombPower - 1), cell);
    }
}

void CreateKnownPiece(const PieceOrigin& piece, Slot& slot, const CellData& cell) {
    // No covers are laid after a piece's own place function, so it has to see to them itself.
    if (piece.place) {
        piece.place(slot, cell);
    } else {
        LayCovers(FieldAssistant::Main().GetNew(piece.name, slot, &cell), cell, piece.takes);
    }
}

void CreateChip(int id, Slot& slot, const CellData& cell) {
    Board& field = FieldAssistant::Main();
    const PieceOrigin* piece = KnownPiece::InCells(id);
    if (id < 0) {
        return;
    }
    // The order of the cases decides: a lizard comes before a powerup, and a powerup before the
    // cell's fruit. The number for empty is kept out of the first two.
    bool staysEmpty = id == static_cast<int>(ChipType::Empty);
    if (cell.lizardBirth && !staysEmpty) {
        // With no moves to wait for, the lizard is there at once; otherwise the cell starts with
        // the plain fruit of the same number.
        if (field.fieldData.lizardSettings.bornMovesCount <= 0) {
            field.GetNew(engine::Format("Lizard{0}", id), slot, &cell);
        } else {
            field.GetNewFruit(slot, id);
        }
    } else if (cell.bombPower >= 1 && !staysEmpty) {
        CreatePowerup(slot, cell);
    } else if (id < FruitCount || id == static_cast<int>(ChipType::Water)) {
        LayCovers(field.GetNewFruit(slot, id), cell);
    } else if (piece) {
        CreateKnownPiece(*piece, slot, cell);
    } else {
        engine::Log::Info("No chip with id: {0}", id);
    }
}

// Column by column, each from the top. Pieces that the level names keep their places in a shuffle.
void GenerateChips() {
    Board& field = FieldAssistant::Main();
    FieldData& data = field.fieldData;
    ColourMap colours(data);
    for (const Chip* chip : field.allChips) {
        // Slots that scrolled out have a negative x and no place in the map.
        if (const Slot* slot = chip->GetSlot(); slot && slot->AlreadyGenerated && slot->x >= 0) {
            colours.Set(slot->x, data.Height() - 1 - slot->y, chip->id);  // the board goes on
        }
    }
    for (int x = 0; x < data.Width(); ++x) {
        for (int line = 0; line < data.Height(); ++line) {
            const CellData& cell = data.GetCell(x, line);
            Slot* slot = field.GetSlot(x, data.Height() - 1 - line);
            int id = GetChipId(cell);
            if (!slot || slot->AlreadyGenerated || slot->GetChip() ||
                id == Generation::IGNORE_CHIP_MAP_CONST) {
                continue;
            }
            bool isRandom = id == Generation::RANDOM_CHIP_MAP_CONST;
            // The number is changed before it enters the map, so later draws are compared with the
            // one that CreateChip gets.
            id = field.ChangedId(isRandom ? colours.Draw(x, line) : id);
            colours.Set(x, line, id);
            CreationStep::Try(*slot, [&] { CreateChip(id, *slot, cell); });
            if (Chip* chip = isRandom ? nullptr : slot->GetChip()) {
                chip->Set(LockShuffle);
            }
        }
    }
}

// Made when the program starts; from then on CreationStep::RunAll can get to it.
const CreationStep generateChips(Creation::GenerateChips, GenerateChips);

}  // namespace

}  // namespace match3
