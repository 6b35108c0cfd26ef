#pragma once

#include "levelscreen/windows/UIOutOfMovesWindow.h"

namespace levelscreen {

// Out of moves in the animal's tournament. Whoever buys none has had his run: it costs leaves, and
// what it has brought counts.
class UISeamlessAnimalOutOfMovesWindow : public UIOutOfMovesWindow {
    REFLECTED(UIOutOfMovesWindow)
    static constexpr const char* File = "SeamlessAnimalOutOfMovesWindow";

    UIOutOfMovesWindow& SetData(const MainGoals& progress, int failNumber) override;

    // The run is over. Nothing stays behind, so nobody asks whether the player gives up.
    void ButtonCloseAction() override;

protected:
    void Exit() override;
    void ForceExit() override;
};

}  // namespace levelscreen
