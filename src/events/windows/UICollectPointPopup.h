#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "events/windows/UIEventWindow.h"
#include "match3/events/LeftBehind.h"

namespace events {

// Whoever gives a level up loses what was collected in it. It shows all of that, whichever event
// asks, and asks once.
class UICollectPointPopup : public UIEventWindow {
    REFLECTED(UIEventWindow)

    struct Row {
        REFLECTED()
        engine::Ref<engine::SceneObject> gameObject;
        engine::Ref<engine::Image> picture;
        engine::Ref<engine::Label> text;
    };
    std::vector<Row> rows;

    // `leave` is called when the player leaves all the same, and at once when there is no such
    // window.
    static void Ask(const std::string& window, CompositeEventItem& event,
                    std::function<void()> leave);

    // So many pieces, towards the next gift of an event that collects them.
    static match3::LeftBehind Tell(const CompositeEventItem& event, int count);

    void OpenWindow() override;
};

}  // namespace events
