#pragma once

#include <string>

#include "events/BaseEventPart.h"
#include "events/windows/UIEventWindow.h"
#include "ui/windows/WindowName.h"

namespace events {

// Chooses the window of its event. Without such a part it is the event's own popupName.
//
//     - PopupPart popupName NoticePopup, uiFromBundle
class PopupPart : public EventPart {
    REFLECTED(EventPart)

    ui::WindowName popupName;
    bool uiFromBundle = false;  // the event has one of its own; no: it shares that of the name
    engine::Refs<engine::Template> popups;  // files that don't lie in a folder of windows

    // Null when there is none.
    virtual UIEventWindow* GetSpecialEventPopup();

    void OnInit() override {}

protected:
    UIEventWindow* LoadPrefab(const std::string& name);

private:
    UIEventWindow* LoadPrefabFromBundle(const std::string& name);

    engine::Ref<UIEventWindow> m_Popup;
};

}  // namespace events
