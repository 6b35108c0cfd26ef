#include "journal/quests/WhatIsLeft.h"

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "journal/areas/JournalController.h"
#include "journal/training/TrainingController.h"
#include "story/quests/QuestSystem.h"

namespace journal {

static std::string Text(const std::string& key) {
    return core::Language::Get(key, "Journal");
}

static int CountWishes(JournalController& areas) {
    int count = 0;
    for (const JournalAnimalArea* area : areas.GetAllJournalAnimalAreas()) {
        auto* wishes =
            area->Unlocked ? story::QuestSystem::Instance()->GetAnimalAreaPack(area->Id) : nullptr;
        count += wishes ? wishes->GetTotalQuestsCount() - wishes->GetCompletedQuestsCount() : 0;
    }
    return count;
}

std::optional<WhatIsLeft> WhatIsLeft::Find() {
    JournalController* areas = JournalController::Instance();
    if (areas && areas->HasOpenQuest()) {
        return WhatIsLeft{"Animal", Text("Hint.Areas"),
                          engine::Format(Text("Left.Wishes"), CountWishes(*areas))};
    }
    TrainingController* training = TrainingController::Instance();
    if (training && training->IsAnyTrainingAvailable()) {
        return WhatIsLeft{"Training", Text("Hint.Training"), Text("Left.Training")};
    }
    return {};
}

}  // namespace journal
