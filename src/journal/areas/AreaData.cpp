/*
 * Carries the opened animal areas between the JournalController and the save. Update() collects
 * them and Apply() sets them again, for which the controller must have read its areas from the
 * settings before.
 */
#include "journal/areas/AreaData.h"

#include "game/save/SavePart.h"
#include "journal/areas/AnimalAreaController.h"
#include "journal/areas/JournalController.h"

namespace journal {

FIELDS(AreaData::SAreaData, unlocked, key)
FIELDS(AreaData, areas)

static const game::SavePart<AreaData> areaData("areaData");

void AreaData::Update() {
    JournalController* journal = JournalController::Instance();
    AnimalAreaController* controller = AnimalAreaController::Instance();
    // This returns before the list is cleared, so without both controllers the areas known so far
    // are kept.
    if (!journal || !controller) {
        return;
    }
    areas.clear();
    for (auto& [key, data] : controller->animalAreas) {
        const JournalAnimalArea* area = journal->GetAnimalArea(key);
        // Only open areas are written. One that a save doesn't name keeps the state it has when
        // Apply() runs.
        if (area && area->Unlocked) {
            areas.push_back({true, key});
        }
    }
}

// One that this version doesn't have is passed over.
void AreaData::Apply() {
    JournalController* journal = JournalController::Instance();
    for (const SAreaData& saved : areas) {
        if (JournalAnimalArea* area = journal ? journal->GetAnimalArea(saved.key) : nullptr) {
            area->Unlocked = saved.unlocked;
        }
    }
}

}  // namespace journal
