#include "story/quests/QuestData.h"

#include "engine/base/Log.h"
#include "game/save/ParkMeasure.h"
#include "game/save/SavePart.h"
#include "game/save/SaveUserData.h"
#include "story/quests/QuestSystem.h"

namespace story {

FIELDS(QuestData::SQuest, Name, State, EndTime, TimedBuilding)
FIELDS(QuestData, currentChapter, currentDay, quests)

static const game::SavePart<QuestData> questData("questData");
static const game::ParkMeasure questsOfPark("quests", [](game::SaveUserData& save) {
    return static_cast<int>(save.Get<QuestData>().quests.size());
});

std::string QuestData::SQuest::WriteJson() const {
    engine::Json json = engine::Json::Object();
    json.Set("Name", Name);
    json.Set("State", State);
    if (EndTime > 0) {
        json.Set("EndTime", EndTime);
        json.Set("TimedBuilding", TimedBuilding);
    }
    return json.Write();
}

void QuestData::SQuest::ReadJson(const engine::Json& json) {
    Name = json["Name"].Text();
    State = static_cast<int>(json["State"].Whole());
    EndTime = json["EndTime"].Whole();
    TimedBuilding = json["TimedBuilding"].Text();
}

void QuestData::Update() {
    QuestSystem* system = QuestSystem::Instance();
    Chapter* chapter = system ? system->GetCurrentChapter() : nullptr;
    if (!chapter) {
        return;
    }
    currentChapter = chapter->Id;
    currentDay = chapter->CurrentDayId;
    quests.clear();
    for (Quest* quest : system->AllQuests()) {
        // It was paid for, whether its time runs or it waits for a tap.
        const bool isBuilt = quest->Status == Quest::State::Building;
        if (quest->IsComplete() || isBuilt) {
            quests.push_back({quest->Id, static_cast<int>(quest->Status),
                              isBuilt ? quest->EndTime : 0, quest->TimedBuilding});
        }
    }
}

static void Open(QuestSystem& system, const std::vector<std::string>& ids) {
    for (const std::string& id : ids) {
        if (Quest* quest = system.GetQuestByName(id)) {
            quest->MakeAvailable(Quest::Execute::No);
        }
    }
}

void QuestData::Apply() {
    QuestSystem* system = QuestSystem::Instance();
    if (!system || system->Chapters.Empty()) {
        return;
    }
    system->UpdateQuestsRelations();
    for (const SQuest& saved : quests) {
        auto state = static_cast<Quest::State>(saved.State);
        Quest* quest = system->GetQuestByName(saved.Name);
        if (!quest || (state != Quest::State::Building && state != Quest::State::Complete)) {
            continue;
        }
        quest->Status = state;
        Open(*system, quest->QuestsOnStart);
        if (state == Quest::State::Complete) {
            Open(*system, quest->QuestsOnFinish);
            continue;
        }
        quest->TimerActive = saved.EndTime > 0;
        quest->EndTime = saved.EndTime;
        quest->TimedBuilding = saved.TimedBuilding;
    }
    if (!system->Chapters.Contains(currentChapter)) {
        engine::Log::Error("The story has no chapter {0}", currentChapter);
        return;
    }
    system->CurrentChaperId = currentChapter;
    system->GetCurrentChapter()->CurrentDayId = currentDay;
}

}  // namespace story
