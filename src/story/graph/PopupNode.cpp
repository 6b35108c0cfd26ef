/*
 * Opens a popup and holds the step until its callback comes, or opens it late when the step is
 * skipped before it began.
 */
#include "story/graph/PopupNode.h"

namespace story {

FIELDS(PopupNode)

void PopupNode::Start() {
    ActionNode::Start();
    if (!OpenPopup() || DoNotWaitForFinish) {
        Finish();
    }
}

void PopupNode::ForceFinish() {
    // Asked before the base call, which may change the state: a step that has begun doesn't open
    // its popup a second time.
    const bool wasOpened = IsRunningAtAll() || IsCompleted();
    ActionNode::ForceFinish();
    if (!wasOpened) {
        OpenPopup();
    }
}

bool PopupNode::OpenPopup() {
    ui::UIPopupWindow* popup = Popup();
    if (popup) {
        popup->OpenPopup(
            [self = engine::Ref(this)](const core::PopupCallbackParameters&) {
                // The step may be gone or ended by now, and then closing the popup changes
                // nothing.
                if (self && self->IsRunning()) {
                    self->Finish();
                }
            },
            IsQueued());
    }
    return popup != nullptr;
}

}  // namespace story
