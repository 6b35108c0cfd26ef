#pragma once

#include "ui/windows/UIBaseWindow.h"

namespace match3 {

// The base screen of a level, below all its windows. It answers the back key.
class UIMatch3Window : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)

    void TryCloseWindowByEscapeButton() override;

protected:
    void CreateWindow() override;
};

// Awaits UIInfinityLevelsEventItemHandler: UIMatch3ButtonInfinityLevelsEventItemHandler, which
// starts the levels of that event.

// Leaves the level at once.
class ExitMatch3LevelButton : public engine::Component {
    REFLECTED(engine::Component)

    void ExitLevel();
};

}  // namespace match3
