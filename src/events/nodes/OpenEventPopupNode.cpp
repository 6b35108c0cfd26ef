#include "events/nodes/OpenEventPopupNode.h"

#include "events/windows/UISpecialEventPopup.h"

namespace events {

FIELDS(OpenEventPopupNode, InQueue)

ui::UIPopupWindow* OpenEventPopupNode::Popup() {
    UIEventWindow* window = Event && !Event->IsEventEnd() ? Event->GetSpecialEventPopup() : nullptr;
    if (window) {
        window->IsAutoOpen = true;
    }
    if (!dynamic_cast<UISpecialEventPopup*>(window)) {
        return window;
    }
    // The scene doesn't wait for it: it may lead into a level.
    window->OpenWindowInQueue();
    return nullptr;
}

}  // namespace events
