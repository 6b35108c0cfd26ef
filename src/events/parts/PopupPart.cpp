/*
 * Finds the event's window by name when it is first asked for, and keeps it. The name leads either
 * to a shared window or, with uiFromBundle, to one loaded from the part's own files.
 */
#include "events/parts/PopupPart.h"

#include "events/CompositeEventItem.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(PopupPart, popupName, uiFromBundle, popups)

UIEventWindow* PopupPart::GetSpecialEventPopup() {
    // Nothing found leaves this null, so the next call searches again.
    if (!m_Popup) {
        m_Popup = LoadPrefab(popupName);
    }
    return EventItem->Bind(m_Popup);
}

UIEventWindow* PopupPart::LoadPrefab(const std::string& name) {
    using Own = CompositeEventItem::Own;
    return uiFromBundle ? LoadPrefabFromBundle(name) : EventItem->FindPopup(name, Own::No);
}

UIEventWindow* PopupPart::LoadPrefabFromBundle(const std::string& name) {
    using ui::UIMainController;
    for (engine::Template* file : popups) {
        auto* original = file->Root().Get<UIEventWindow>();
        if (original && original->nameId == name && UIMainController::HasInstance()) {
            // The file's own window bears the name with the event's id behind it only while it is
            // loaded. It must get the plain name back, or the comparison above would miss it next
            // time.
            original->nameId = name + EventItem->id;
            UIMainController::Instance()->LoadWindowByPrefab(*original,
                                                             UIMainController::AttachToUIRoot::Yes);
            original->nameId = name;
        }
    }
    return EventItem->FindPopup(name, CompositeEventItem::Own::Yes);
}

}  // namespace events
