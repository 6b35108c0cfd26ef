#include "match3/pieces/BlockChip.h"

#include "engine/base/Random.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Slot.h"
#include "match3/levels/files/BoardLetters.h"

namespace match3 {

FIELDS(BlockChip, skins, labels)

// "a[2": an apple in a crate of two levels
static const LayerSign crate(
    '[', "crate around the piece, in levels",
    [](CellData& cell, int level) {
        cell.blockFull = true;
        cell.boxLevel = level;
    },
    [](const CellData& cell) { return cell.blockFull && !cell.rock ? cell.boxLevel : 0; },
    [](const Slot& slot) {
        auto* chip = dynamic_cast<const BlockChip*>(slot.GetChip());
        return chip ? chip->Power() : 0;
    });

void BlockChip::Initialize(const CellData* cell) {
    SetPower(cell ? cell->boxLevel : 1);
}

void BlockChip::SetSkin(int index) {
    constexpr int LabelledSkin = 3;
    BoardArt::ShowLevel(*this, skins, index + 1);
    bool labelled = index == LabelledSkin && !labels.empty();
    BoardArt::Show(*this, labelled ? engine::Random::Decoration().Pick(labels) : "", "art/label");
}

BlockChip::Goal BlockChip::GetGoal() const {
    return {ChipType::Block, std::string(Constants::BLOCK_COLLECT_EFFECT)};
}

}  // namespace match3
