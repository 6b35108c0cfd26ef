#include "match3/pieces/PlateFruits.h"

#include "engine/base/Format.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/DummyChip.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(PlateFruits)

static const KnownPiece plate({.inCells = {ChipType::PlateFruits}, .place = PlateFruits::Place});
static const PieceLetter plateFruitsLetter("Pt", "PlateFruits",
                                           "plate of fruit over four cells, the upper left one",
                                           [](CellData& cell) {
                                               cell.id = static_cast<int>(ChipType::PlateFruits);
                                           });

void PlateFruits::Place(Slot& corner, const CellData& cell) {
    constexpr int Size = 2;
    auto* made =
        cell.hp > 0 ? ContentAssistant::GetItem<PlateFruits>(Constants::PLATE_FRUITS) : nullptr;
    if (!made) {
        return;
    }
    for (Slot* there : FieldAssistant::Main().GetArea(corner, Size, Size)) {
        if (!there->GetChip()) {
            DummyChip::Place(*there, *made, DummyChip::Solid::Yes);
            made->cells.emplace_back(there);
        }
    }
    // It hangs below its upper left piece, and is drawn over the middle of its cells.
    made->Object().SetPosition(engine::Vec2(Board::slotOffset / 2, -Board::slotOffset / 2));
}

bool PlateFruits::OnExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Attack();
    }
    return true;
}

bool PlateFruits::OnMatchNear(int) {
    Attack();
    return true;
}

void PlateFruits::Attack() {
    if (fruits == 0) {
        return;
    }
    --fruits;
    BoardArt::SetVisible(*this, false, engine::Format("art/fruit{0}", fruits));
    Show::Sound(Constants::CHIP_CRUSH_SOUND);
    Show::Clip(*this, "attack");
    SessionAssistant::Collect(
        ChipType::PlateChip, *this,
        engine::Format("{0}{1}", Constants::PLATE_CHIP_COLLECT_EFFECT, fruits));
    if (fruits == 0) {
        RemovePlate();
    }
}

void PlateFruits::RemovePlate() {
    Show::Effect(Constants::STONE_CRUSH_EFFECT, Object().WorldPosition());
    Vanish();
    for (const engine::Ref<Slot>& slot : cells) {
        EventManager::Notify(&IBlockDestroyEventHandler::OnBlockDestroy, slot);
    }
}

}  // namespace match3
