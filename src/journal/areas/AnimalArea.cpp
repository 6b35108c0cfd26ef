/*
 * Follows the state of its area at each step and, on a tap, opens the area's window. The sign asks
 * the JournalController itself, so neither a scene that opens the area nor a loaded save has to
 * tell it.
 */
#include "journal/areas/AnimalArea.h"

#include "journal/areas/JournalController.h"
#include "journal/areas/UIAnimalAreaWindow.h"
#include "story/graph/ActionManager.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIMainController.h"

namespace journal {

FIELDS(AnimalArea, key, look)

void AnimalArea::EachStep() {
    JournalController* journal = JournalController::Instance();
    const JournalAnimalArea* area = journal ? journal->GetAnimalArea(key) : nullptr;
    const bool isOpen = area && area->Unlocked;
    // Only a change is passed on, so look and touch switch together.
    if (look->IsOn() != isOpen) {
        look->SetActive(isOpen);
        isOpen ? EnableInteract() : DisableInteract();
    }
}

void AnimalArea::OnClick(const engine::Pointer&) {
    // TryGetData() also fills data, which the window takes from this sign when it opens.
    if (story::ActionManager::Plays() || !AnimalAreaController::Instance()->TryGetData(key, data)) {
        return;
    }
    if (auto* window = ui::Window<UIAnimalAreaWindow>()) {
        window->AnimalArea = this;
        ui::IGameScreen::Find()->HideBottomElements();
        window->OpenWindow();
    }
}

}  // namespace journal
