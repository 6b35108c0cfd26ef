#pragma once

#include "events/EventItem.h"
#include "story/graph/PopupNode.h"

namespace events {

// Opens the window of the event on whose behalf the scene plays.
class OpenEventPopupNode : public story::PopupNode {
    REFLECTED(story::PopupNode)

    bool InQueue = false;
    engine::Ref<EventItem> Event;  // the one that plays the scene sets it

protected:
    ui::UIPopupWindow* Popup() override;
    ui::UIPopupWindow::Queue IsQueued() const override {
        return InQueue ? ui::UIPopupWindow::Queue::Yes : ui::UIPopupWindow::Queue::No;
    }
};

}  // namespace events
