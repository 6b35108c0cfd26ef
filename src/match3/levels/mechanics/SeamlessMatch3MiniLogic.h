#pragma once

#include <vector>

#include "match3/levels/files/LevelData.h"
#include "match3/levels/mechanics/LevelMiniLogic.h"

namespace match3 {

class Board;

// Leads through a level of several parts. Either the board follows its panther to the right, and
// the columns of the next part come in one by one. Or each part is a board of its own: all of them
// are shown at the beginning, and the next one has its turn when this one's share is collected.
//
// Such a level has no end but that of its moves, unless an event ends it.
class SeamlessMatch3MiniLogic : public LevelMiniLogic {
    REFLECTED(LevelMiniLogic)

    void Initialize(const FieldData& data) override;
    bool IsComplete() const override;

    bool MoveAllLevel() const { return first.MoveAllLevel; }  // its parts have boards of their own
    match3::MoveDirection MoveDirection() const { return first.moveDirection; }
    const FieldData* NextLevelData() const;  // null on the last part

    // When the board is calm, and after everybody else. The first is for a board that follows, by
    // so many columns, as far as the level has them; the second for parts on their own boards.
    void MoveField(int amount);
    void MoveFieldToNextLevel();

    static constexpr float SLOT_FLY_DURATION = 1.5f;

private:
    // --- column by column

    void DrawNextPart();
    void DrawWhenUsedUp();
    bool ShiftColumn(Board& board);
    engine::Routine MoveColumns();

    // --- part by part

    void ShowAllLevelParts();
    engine::Routine ShowParts();
    engine::Routine MoveToNextPart();
    void SlideTo(std::size_t part, float seconds);

    NextLevelSettings first;  // of the first part

    const FieldData* nextLevel = nullptr;  // whose columns come in
    int nextLevelOffset = 0;               // the next of them
    int drawn = 0;                         // parts that had their turn
    int wantedColumns = 0;
    int columnsToBeWhole = 0;  // that a thing over several cells still lacks

    std::vector<engine::Ref<Board>> parts;
    std::size_t choosedField = 0;  // the part that is played
    float distance = 0;            // from one part to the next
};

}  // namespace match3
