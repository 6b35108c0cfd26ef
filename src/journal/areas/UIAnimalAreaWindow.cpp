/*
 * Fills the window of one animal area with its name, house, resident and quests. Whoever opens it
 * must set AnimalArea first, since OpenWindow() reads it at once.
 */
#include "journal/areas/UIAnimalAreaWindow.h"

#include "engine/base/Log.h"
#include "journal/areas/AnimalArea.h"
#include "journal/areas/JournalController.h"
#include "park/buildings/LocationController.h"

namespace journal {

FIELDS(UIAnimalAreaWindow, quests, DayNumberText, house, resident)

void UIAnimalAreaWindow::OpenWindow() {
    UIBaseJournalWindow::OpenWindow();
    UpdateQuests();
}

void UIAnimalAreaWindow::UpdateQuests() {
    if (!AnimalArea) {
        engine::Log::Error("AnimalArea == null");
        return;
    }
    const JournalAnimalArea& area = *JournalController::Instance()->GetAnimalArea(AnimalArea->key);
    DayNumberText->SetText(area.LocalizedName());
    const park::Building* building = park::LocationController::Find(area.building);
    // Without a building the house keeps the picture it had.
    if (building) {
        const std::string skin = building->CurrentSkin();
        // For a building "barn", no skin gives "park:buildings/barn-before", and the skin "red"
        // gives "park:buildings/barn-red".
        const std::string look = skin.empty() ? "before" : skin;
        house->picture = "park:buildings/" + area.building + "-" + look;
    }
    resident->picture = area.resident;
    // The sign filled its data when it was tapped; the list needs it before UpdateQuests().
    quests->AnimalArea = AnimalArea->data;
    quests->UpdateQuests();
}

}  // namespace journal
