#include "journal/puzzle/PuzzleData.h"

#include "game/save/SavePart.h"
#include "journal/puzzle/PuzzleSystem.h"

namespace journal {

FIELDS(PuzzleData, puzzlePieceFlags, puzzlePieceFlagsNext)

static const game::SavePart<PuzzleData> puzzleData("puzzleData");

void PuzzleData::Update() {
    if (PuzzleSystem* puzzle = PuzzleSystem::Instance()) {
        puzzle->UpdatePuzzleData();
    }
}

}  // namespace journal
