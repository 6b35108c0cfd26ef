#pragma once

#include "ui/windows/UIBaseWindow.h"

namespace levelscreen {

// The base screen of a level, below all its windows. It answers the back key, and what was opened
// over it ends with the level.
class UIMatch3Window : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)

    void TryCloseWindowByEscapeButton() override;
    void WhenDisabled() override { CloseWhatLiesOver(); }

protected:
    void CreateWindow() override;

private:
    void CloseWhatLiesOver();
};

// Leaves the level at once.
class ExitMatch3LevelButton : public engine::Component {
    REFLECTED(engine::Component)

    void ExitLevel();
};

}  // namespace levelscreen
