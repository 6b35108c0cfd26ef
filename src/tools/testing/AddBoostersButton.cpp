#include "levelscreen/input/DefaultHandlerVisitor.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"
#include "tools/testing/LevelTestObject.h"

namespace tools {

using levelscreen::DefaultHandlerVisitor;
using match3::Board;
using match3::Chip;
using match3::FieldAssistant;
using match3::Pieces;
using match3::SessionAssistant;
using match3::Slot;

// Puts power-ups on the board: into the cell that was chosen by a tap, else in place of any plain
// piece.
class AddBoostersButton : public LevelTestObject {
    REFLECTED(LevelTestObject)

    void On1ButtonClick() { AddBomb(0); }
    void On2ButtonClick() { AddBomb(1); }
    void On3ButtonClick() { AddBomb(2); }
    void On4ButtonClick() { AddBomb(3); }
    void On5ButtonClick();
    void On6ButtonClick();
    void OnShuffleButtonClick();

private:
    static Slot* ChosenCell() { return DefaultHandlerVisitor::GetInstance().GetSelectedSlot(); }
    void AddBomb(int radius);
    void Add(Chip* (Board::*inChosen)(Board::Where), Chip* (Board::*anywhere)());
};

FIELDS(AddBoostersButton)
METHODS(AddBoostersButton, On1ButtonClick, On2ButtonClick, On3ButtonClick, On4ButtonClick,
        On5ButtonClick, On6ButtonClick, OnShuffleButtonClick)

void AddBoostersButton::AddBomb(int radius) {
    if (!CanAct()) {
        return;
    }
    if (Slot* chosen = ChosenCell()) {
        FieldAssistant::Main().AddPowerup(*chosen, radius);
        DefaultHandlerVisitor::GetInstance().DeselectSelectedSlot();
    } else {
        FieldAssistant::Main().ReplaceRandomChipToPowerup(radius, Pieces::PlainOnly);
    }
}

void AddBoostersButton::On5ButtonClick() {
    Add(&Board::GetNewSwapRocket, &Board::ReplaceRandomChipToSwapRocket);
}

void AddBoostersButton::On6ButtonClick() {
    Add(&Board::GetNewRainbow, &Board::ReplaceRandomChipToRainbow);
}

void AddBoostersButton::Add(Chip* (Board::*inChosen)(Board::Where), Chip* (Board::*anywhere)()) {
    if (!CanAct()) {
        return;
    }
    Board& board = FieldAssistant::Main();
    Slot* chosen = ChosenCell();
    if (!chosen) {
        (board.*anywhere)();
    } else if (Chip* chip = chosen->GetChip()) {
        chip->HideChip();
        (board.*inChosen)(*chosen);
        DefaultHandlerVisitor::GetInstance().DeselectSelectedSlot();
    }
}

// On a board at rest: nothing falls or matches meanwhile, and two don't mix at once.
void AddBoostersButton::OnShuffleButtonClick() {
    if (CanAct() && SessionAssistant::CanIFinish()) {
        SessionAssistant::Main().Shuffle().Start();
    }
}

}  // namespace tools
