#include "match3/pieces/RiddleBox.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/Random.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/ChipCreator.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(RiddleBox)

static const KnownPiece riddleBox({.name = "RiddleBox",
                                   .inCells = {ChipType::RiddleBox},
                                   .staysForEver = true});
static const PieceLetter riddleBoxLetter("Ri", "RiddleBox", "chest that throws out small bombs",
                                         [](CellData& cell) {
                                             cell.id = static_cast<int>(ChipType::RiddleBox);
                                             cell.riddleBoxSpawnMoves = 2;
                                             cell.riddleBoxSpawnCount = 2;
                                             cell.riddleBoxItems = {
                                                 {static_cast<int>(ChipType::Bomb_R0), 1}};
                                         });

void RiddleBox::Initialize(const CellData* cell) {
    if (!cell || cell->riddleBoxItems.empty()) {
        Object().Destroy();
        throw std::invalid_argument("[RiddleBox.Initialize(CellData)]::: Not have spawn items!!!");
    }
    _matchSpawn = _matchSpawnCounter = std::max(cell->riddleBoxSpawnMoves, 0);
    _spawnItemCount = cell->riddleBoxSpawnCount;
    for (const RiddleBoxItems& item : cell->riddleBoxItems) {
        _chipSet.push_back({static_cast<ChipType>(item.itemId), item.weight});
    }
}

// --- hits

bool RiddleBox::DoMatchNear(int) {
    SpawnItem();
    return true;
}

bool RiddleBox::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        SpawnItem();
    }
    return true;
}

void RiddleBox::SpawnItem() {
    const LevelLogic* level = SessionAssistant::Logic();
    if (!level || level->IsFinished()) {
        return;
    }
    Show::Clip(*this, "attack");
    if (_matchSpawnCounter-- <= 0) {
        _matchSpawnCounter = _matchSpawn;
        ++_spawnsDue;
        AfterMove::Once(*this, &RiddleBox::SpawnAll);
    }
}

// --- what comes out

// An empty cell, or one with a fruit that no goal waits for in vain.
static bool TakesPiece(const Slot& slot) {
    const Chip* chip = slot.GetChip();
    return SessionAssistant::CanSetChip(slot, Belts::Avoided) ||
           (SessionAssistant::CanReplaceChip(slot, Pieces::PlainOnly) &&
            SessionAssistant::Logic()->CanReplaceItem(chip->id));
}

// As many as there is room for. A kind that can't come now brings none.
std::vector<RiddleBox::Throw> RiddleBox::ChooseTargets(ChipType kind) {
    std::vector<Throw> thrown;
    while (static_cast<int>(thrown.size()) < _spawnItemCount) {
        Slot* slot = FieldAssistant::Main().GetRandomSlot([](Slot&) { return true; }, TakesPiece);
        Chip* chip = slot ? ChipCreator::GetChip(kind, Object().Position()) : nullptr;
        if (!chip) {
            break;
        }
        chip->SetCarrier(this);
        thrown.push_back({chip, slot, HeldLocks(*slot, LockReplace)});
    }
    return thrown;
}

// Answers how long it takes.
float RiddleBox::Fly(Chip& chip, const Slot& slot) {
    const auto angle = static_cast<float>(engine::Random::Flights().Range(0, 360));
    return AnimationAssistant::Main()
        .CollectElemFlyTo(chip.Object(), slot.Object().WorldPosition(),
                          {.punch = Utils::Rotate2DVec(engine::Vec3(0, 0.5f), angle),
                           .startScale = 0.5f,
                           .upScale = 0.9f,
                           .endScale = 0.7f})
        .Duration();
}

// Several hits of one move may each bring something.
engine::Routine RiddleBox::SpawnAll() {
    for (; _spawnsDue > 0; --_spawnsDue) {
        co_await Spawn();
    }
}

engine::Routine RiddleBox::Spawn() {
    constexpr int OrdersAboveBoard = 50;
    const ChipType kind = _chipSet.GetRandomWeightedItem(engine::Random::Rules()).kind;
    Show::Clip(*this, "ChipChange");
    Show::Sound(Constants::OPEN_TOYBOX);
    std::vector<Throw> thrown = ChooseTargets(kind);
    float longest = 0;
    for (Throw& one : thrown) {
        BoardArt::Raise(*one.chip, OrdersAboveBoard);
        longest = std::max(longest, Fly(*one.chip, *one.slot));
    }
    co_await engine::Seconds(longest);
    for (Throw& one : thrown) {
        if (Chip* fruit = one.slot->GetChip()) {
            fruit->HideChip();
        }
        BoardArt::Raise(*one.chip, -OrdersAboveBoard);
        one.slot->SetChip(one.chip);
        one.chip->SettleAtOnce();
        Show::Clip(*one.chip, "Appear");
    }
}

}  // namespace match3
