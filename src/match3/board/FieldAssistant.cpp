#include "match3/board/FieldAssistant.h"

#include "engine/scene/World.h"
#include "match3/board/ChipPatterns.h"
#include "match3/levels/chipsets/ChipSet.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(FieldAssistant)

void FieldAssistant::WhenCreated() {
    main = this;
    played = first = &MakeBoard();
}

// Until its memory is freed, pieces that are destroyed along with it still ask for the board.
FieldAssistant::~FieldAssistant() {
    if (main == this) {
        main = nullptr;
    }
}

Board& FieldAssistant::MakeBoard() {
    return engine::World::Current().Create("Board", &Object()).Add<Board>();
}

void FieldAssistant::EachStep() {
    if (SessionAssistant::IsPlaying()) {
        played->MovePieces();
    }
    if (SessionAssistant::CanIGravity()) {
        played->MakeNewPieces();
    }
}

void FieldAssistant::EachLateStep() {
    if (SessionAssistant::CanIFinish()) {
        played->FindLostPieces();
    }
    if (SessionAssistant::CanIGravity()) {
        played->LetPiecesFall();
    }
}

// --- a level

static void ChooseChipset(Board& board) {
    PatternSettings pattern = ChipPatterns::Choose(board.fieldData);
    ChipSet::SetChipset(
        ChipPatterns::MakeChipset(pattern.chipset.version, pattern.chipset.fruitlist));
    board.RainbowTarget = pattern.rainbowProbability;
    board.fieldData.capacity = pattern.capacity;
}

// The old boards go first and at once: their pieces take themselves off the counters, and those
// must not be the new ones.
void FieldAssistant::CreateField(const FieldData& data) {
    RemoveField();
    SessionAssistant::Reset();
    Board& board = Main();
    board.ChangedItemsInfo.clear();
    board.fieldData = data;
    OnStartCreateField();
    ChooseChipset(board);
    board.Build();
}

void FieldAssistant::RemoveField() {
    for (engine::Ref<Board>& board : std::exchange(main->others, {})) {
        board->Object().DestroyNow();
    }
    main->played = main->first;
    main->first->Clear();
}

// --- several boards

// Whatever lies on a board reaches it by Main() while it is built.
Board& FieldAssistant::AddBoard(const FieldData& data) {
    Board& before = Main();
    Board& board = main->MakeBoard();
    main->others.emplace_back(&board);
    board.ChangedItemsInfo = before.ChangedItemsInfo;
    board.RainbowTarget = before.RainbowTarget;
    board.fieldData = data;
    main->played = &board;
    board.Build();
    main->played = &before;
    return board;
}

void FieldAssistant::Play(Board& board) {
    main->played = &board;
    BoardChanges::Note();
}

std::vector<Board*> FieldAssistant::AllBoards() {
    std::vector<Board*> all{main->first};
    all.insert(all.end(), main->others.begin(), main->others.end());
    return all;
}

}  // namespace match3
