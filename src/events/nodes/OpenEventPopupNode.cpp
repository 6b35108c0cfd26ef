#include "events/nodes/OpenEventPopupNode.h"

#include "events/windows/UISpecialEventPopup.h"

namespace events {

FIELDS(OpenEventPopupNode, InQueue)

ui::UIPopupWindow* OpenEventPopupNode::Popup() {
    UIEventWindow* window = Event ? Event->GetSpecialEventPopup() : nullptr;
    auto* popup = dynamic_cast<UISpecialEventPopup*>(window);
    if (!popup) {
        return window;
    }
    // The scene doesn't wait for it: it may lead into a level.
    popup->IsAutoOpen = true;
    popup->OpenWindowInQueue();
    return nullptr;
}

}  // namespace events
