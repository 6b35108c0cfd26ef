#pragma once

#include "core/util/MonoSingleton.h"
#include "game/products/ProductsPack.h"
#include "journal/puzzle/PuzzleDatabase.h"

namespace story {
class Day;
}  // namespace story

namespace journal {

// The picture of the day. It lies under eight pieces, which are taken away as the day's quests are
// done, whichever comes next: half of the quests open half of the picture.
class PuzzleSystem : public core::MonoSingleton<PuzzleSystem> {
    REFLECTED(core::MonoSingleton<PuzzleSystem>)

    static constexpr int PUZZLE_PIECES_COUNT = 8;

    // Opens what the quests have earned since the last time; a new day begins with a covered
    // picture.
    void UpdatePuzzleData();

    // Of the day's quests, those that count: none that is skipped, nor the one that ends the day.
    int TotalQuestsOfDay() const;
    int PassedQuests() const;
    float GetPieceProgress() const;  // which part of them is done

    // Null when the day has no picture.
    const PuzzleContentDay* GetCurrentDayData() const;
    game::ProductsPack* GetRewardPack() const;

    // --- what the player has seen of it. Pieces are bits.

    int PuzzlePiecesFlag() const;
    int PuzzlePiecesFlagNew() const;
    bool IsNeedShowReward() const;  // all is open, and the player doesn't know yet
    void ShowPiece(int piece);
    void ApplyNewState();  // they have seen all there is

    float PieceProgress = 0;  // as the bar last showed it

    static bool CheckIsPuzzleOpened(int flags, int piece) { return flags >> piece & 1; }
    static int GetCountOfOpenedPieces(int flags);
    static void OpenNextPuzzlePiece(int& flags);  // any of those that are covered

private:
    static constexpr int AllPieces = (1 << PUZZLE_PIECES_COUNT) - 1;

    template <class Test>
    int CountQuests(Test test) const;
    int EarnedPieces() const;
};

}  // namespace journal
