/*
 * Keeps a working copy of the animal areas from the settings, and answers which are open and
 * whether there is a quest left in one. Scenes and saves change Unlocked on these copies, so the
 * settings keep the state of a fresh game. The start step reads them in, but not for a new scene,
 * since that would close again what the player has opened.
 */
#include "journal/areas/JournalController.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "engine/data/Outline.h"
#include "game/GameSteps.h"
#include "story/quests/QuestSystem.h"

namespace journal {

FIELDS(JournalAnimalArea, Id, Unlocked, building, resident)
FIELDS(AnimalAreasObject, JournalAnimalAreas)
FIELDS(JournalController)

static const game::StartStep readJournal(game::GameStart::CreateJournal, [](game::Start why) {
    if (why != game::Start::NewScene) {
        JournalController::CreateInstance(true).ReadData();
    }
});

static std::string Text(const std::string& format, const std::string& id = "") {
    // The id takes the place of {0}: with the id "Pond", "AnimalArea.{0}.Name" looks up
    // "AnimalArea.Pond.Name".
    return core::Language::Get(engine::Format(format, id), "Journal");
}

std::string JournalAnimalArea::LocalizedName() const {
    return Text("AnimalArea.{0}.Name", Id);
}

std::string JournalAnimalArea::LocalizedDescription() const {
    return Text("AnimalArea.{0}.Desc", Id);
}

std::string JournalAnimalArea::UnavailableName() {
    return Text("AnimalArea.Unavailable.Name");
}

bool JournalController::ReadData() {
    // Cleared before the settings are looked for, so a failure leaves no areas rather than old
    // ones.
    _animalAreas.Clear();
    AnimalAreasObject* journal = core::Settings::Find<AnimalAreasObject>();
    if (!journal) {
        engine::Log::Info("Problem loading JournalData");
        return false;
    }
    for (const JournalAnimalArea& area : journal->JournalAnimalAreas) {
        // The id is the key for quests and saves, so it must be unique. The first area with it
        // stays, and a later one is reported and dropped.
        if (_animalAreas.Contains(area.Id)) {
            engine::ReportData(AnimalAreasObject::File, 0,
                               engine::Format("there are two areas \"{0}\"", area.Id));
        } else {
            _animalAreas.Add(area.Id, area);
        }
    }
    return true;
}

std::vector<JournalAnimalArea*> JournalController::GetAllJournalAnimalAreas() {
    std::vector<JournalAnimalArea*> all;
    for (auto& [id, area] : _animalAreas) {
        // These point into the map: a change through them changes the area itself, and they hold
        // only until ReadData() clears it.
        all.push_back(&area);
    }
    return all;
}

bool JournalController::UnlockAnyAnimalArea() {
    return std::ranges::any_of(GetAllJournalAnimalAreas(), &JournalAnimalArea::Unlocked);
}

bool JournalController::AnyLockedAnimalArea() {
    // With no areas at all nothing counts as locked, and UnlockAnyAnimalArea() is false as well.
    return !std::ranges::all_of(GetAllJournalAnimalAreas(), &JournalAnimalArea::Unlocked);
}

bool JournalController::HasOpenQuest() {
    return std::ranges::any_of(GetAllJournalAnimalAreas(), [](const JournalAnimalArea* area) {
        story::AnimalAreaPack* quests = story::QuestSystem::Instance()->GetAnimalAreaPack(area->Id);
        // An open area without a pack has nothing to do.
        return area->Unlocked && quests && quests->AnyAvailableQuest();
    });
}

void JournalController::ApplyAreaProgress(const std::vector<std::string>& ids) {
    for (const std::string& id : ids) {
        // Unknown ids are passed over, and opening an area twice changes nothing.
        if (JournalAnimalArea* area = GetAnimalArea(id)) {
            area->Unlocked = true;
        }
    }
}

}  // namespace journal
