/*
 * Reads the piece from its letters into a new cell, carries over from the old cell what isn't the
 * piece's own, and then puts the new cell in the old one's place.
 */
#include "tools/editor/actions/CellPieceAction.h"

#include "match3/levels/files/BoardLetters.h"

namespace tools {

using match3::CellData;

FIELDS(CellPieceAction, piece)

// What isn't the piece's own.
constexpr bool CellData::* Signs[]{
    &CellData::birth,          &CellData::collector,     &CellData::borderLeft,
    &CellData::borderRight,    &CellData::borderUpper,   &CellData::borderDown,
    &CellData::blockFull,      &CellData::rock,          &CellData::lizardBirth,
    &CellData::lizardExtBirth, &CellData::PantherTarget, &CellData::KangarooTarget,
    &CellData::SoapBubble};
// A field that is neither here, nor in Signs, nor carried over in DoAction() takes whatever
// ReadCell() gives it, so a new kind of layer in CellData has to be added to be kept.
constexpr int CellData::* Layers[]{&CellData::locks,         &CellData::rocks,
                                   &CellData::boxLevel,      &CellData::ice,
                                   &CellData::streamNum,     &CellData::streamLenght,
                                   &CellData::rabbitHole,    &CellData::mud,
                                   &CellData::coins,         &CellData::leaf,
                                   &CellData::steelPlate,    &CellData::plaidAbility,
                                   &CellData::yogurt,        &CellData::lizardColor,
                                   &CellData::MoveDirection, &CellData::KangarooMoveDirection};

void CellPieceAction::DoAction() {
    CellData made = match3::BoardLetters::ReadCell(piece);
    CellData& cell = Cell();
    for (bool CellData::* sign : Signs) {
        made.*sign = cell.*sign;
    }
    for (int CellData::* layer : Layers) {
        made.*layer = cell.*layer;
    }
    // The letters can bring water but can't take it away.
    made.water = made.water || cell.water;
    made.PresetChipSettings = cell.PresetChipSettings;
    made.sG = cell.sG;
    // This comes last because everything above still reads the old values from the cell.
    cell = std::move(made);
}

}  // namespace tools
