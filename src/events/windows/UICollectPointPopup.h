#pragma once

#include <functional>

#include "engine/canvas/Label.h"
#include "events/windows/UIEventWindow.h"

namespace events {

// Whoever leaves a level loses what was collected in it. It says so, and asks.
class UICollectPointPopup : public UIEventWindow {
    REFLECTED(UIEventWindow)

    engine::Ref<engine::Label> scoreText;              // what would be lost
    engine::Ref<engine::Label> progressText;           // what the player has
    engine::Ref<engine::Label> remainingProgressText;  // the same, and what the next gift takes

    // `leave` is called when the player leaves all the same, and at once when there is no such
    // window.
    static void Ask(const std::string& window, int score, CompositeEventItem& event,
                    std::function<void()> leave);

    void OpenWindow() override;
};

}  // namespace events
