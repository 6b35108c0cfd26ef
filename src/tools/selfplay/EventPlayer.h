#pragma once

#include "ui/windows/UIBaseWindow.h"

namespace tools {

// Takes part in live events as people do: from an event's icon to its window, and from there to its
// next level.
struct EventPlayer {
    // Taps the icon of one that has levels left. False when there is none.
    static bool TapIcon();
    // False when this window leads to no level.
    static bool PressPlay(ui::UIBaseWindow& window);
    // Of a task that is done. False when none waits in this window.
    static bool TakeReward(ui::UIBaseWindow& window);
};

}  // namespace tools
