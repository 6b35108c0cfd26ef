/*
 * Opens and closes the inspector and switches it between looking and editing, where one of two
 * blockers is on at a time.
 */
#include "tools/editor/fields/InspectPopup.h"

#include "engine/scene/SceneObject.h"
#include "tools/editor/popup/CreatorPopup.h"
#include "ui/windows/UIMainController.h"

namespace tools {

FIELDS(InspectPopup, expandAnimation, inputBlocker, fieldBlocker, all, onEndEdit)
METHODS(InspectPopup, Open, Close, StartEdit, EndEdit, ShowAll)

InspectPopup* InspectPopup::GetInstance() {
    // Null while there is no creator window, so callers have to check.
    auto* popup = ui::Window<CreatorPopup>();
    return popup ? popup->inspectPopup.Get() : nullptr;
}

void InspectPopup::WhenCreated() {
    UIClassInspector::WhenCreated();
    Close();
}

void InspectPopup::Open() {
    Object().SetActive(true);
}

void InspectPopup::Close() {
    // Editing ends before Forget(), so that onEndEdit still runs with the inspected value in
    // place.
    EndEdit();
    Object().SetActive(false);
    Forget();
}

void InspectPopup::ShowAll(bool showsAll) {
    skipDefaultValues = !showsAll;
    Repaint();
}

void InspectPopup::StartEdit() {
    inputBlocker->SetActive(false);
    fieldBlocker->SetActive(true);
    expandAnimation->ShowElement(ui::UIAnimationMode::Default);
    Repaint();
    active = true;
}

void InspectPopup::EndEdit() {
    inputBlocker->SetActive(true);
    fieldBlocker->SetActive(false);
    expandAnimation->HideElement(ui::UIAnimationMode::Default);
    // The flag is cleared before the call, so each StartEdit() is answered by onEndEdit once, even
    // if a handler closes the popup.
    if (std::exchange(active, false)) {
        onEndEdit();
    }
}

}  // namespace tools
