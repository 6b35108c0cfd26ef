#pragma once

#include "events/BaseEventPart.h"
#include "ui/windows/UIPopupWindow.h"

namespace events {

// Where a task sends the player who wants to do it.
class VelmPartyActionPart : public EventPart {
    REFLECTED(EventPart)

    void OnInit() override {}
    virtual void Perform(ui::UIPopupWindow& window) = 0;  // from this one, which closes
};

}  // namespace events
