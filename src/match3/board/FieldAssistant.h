#pragma once

#include "match3/board/Board.h"

namespace match3 {

// The board that is played, for everybody:
//
//     Slot* slot = FieldAssistant::Main().GetSlot(3, 4);
//
// A level has one, or several that take turns.
class FieldAssistant : public engine::Component {
    REFLECTED(engine::Component)

    static Board& Main() { return *main->played; }  // without any cells between two levels
    static bool HasMain() { return main != nullptr; }

    // --- a level begins and ends

    // The boards before go at once.
    static void CreateField(const FieldData& data);
    static void RemoveField();
    static inline engine::Event<> OnStartCreateField;  // listeners may change the level's data

    // --- a level of several boards

    // Built beside the one that is played, by the same rules, but not played yet.
    static Board& AddBoard(const FieldData& data);
    // From now on this one is Main(). The one before stays as it is.
    static void Play(Board& board);
    static std::vector<Board*> AllBoards();

    // How many pieces were found in no cell and with no carrier when a board had come to rest,
    // since the last question.
    static int TakeLostPieces() { return std::exchange(lostPieces, 0); }

    ~FieldAssistant() override;
    void WhenCreated() override;
    void EachStep() override;
    void EachLateStep() override;

private:
    friend class Board;

    Board& MakeBoard();

    static inline FieldAssistant* main = nullptr;
    static inline int lostPieces = 0;

    Board* first = nullptr;  // lives as long as this
    Board* played = nullptr;
    std::vector<engine::Ref<Board>> others;
};

}  // namespace match3
