#pragma once

#include <string>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "core/util/OrderedMap.h"
#include "engine/draw/PictureName.h"

namespace journal {

// An area of animals, as the journal lists it. Its quests are the AnimalAreaPack of the same id.
class JournalAnimalArea : public engine::Referable {
    REFLECTED()

    std::string Id;
    bool Unlocked = false;  // in the file: from the beginning

    std::string building;          // theirs, in the park
    engine::PictureName resident;  // who stands in front of it

    // Whenever it is shown: how many quests it has, and how many of them are complete.
    int MaxLevels = 0;
    int CurrentLevel = 0;

    std::string LocalizedName() const;
    std::string LocalizedDescription() const;
    static std::string UnavailableName();
};

// The areas that there are, in their order.
class AnimalAreasObject : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:JournalData";

    std::vector<JournalAnimalArea> JournalAnimalAreas;
};

// Which areas of animals the player has opened. Scenes open them one by one, and none closes again.
class JournalController : public core::MonoSingleton<JournalController> {
    REFLECTED(core::MonoSingleton<JournalController>)

    using Areas = core::OrderedMap<std::string, JournalAnimalArea>;

    // All as the settings have it. False, and said in the log, when there are none.
    bool ReadData();

    Areas& GetJournalAnimalAreas() { return _animalAreas; }
    std::vector<JournalAnimalArea*> GetAllJournalAnimalAreas();
    JournalAnimalArea* GetAnimalArea(const std::string& id) { return _animalAreas.Find(id); }

    bool UnlockAnyAnimalArea();  // whether one is open
    bool AnyLockedAnimalArea();
    bool HasOpenQuest();  // whether there is anything to do in an open one
    void UnlockAnimalArea(const std::string& id) { ApplyAreaProgress({id}); }
    void ApplyAreaProgress(const std::vector<std::string>& ids);  // opens all that there are

private:
    Areas _animalAreas;
};

}  // namespace journal
