#include "story/quests/Chapter.h"

#include "analytics/AnalyticsConstants.h"
#include "analytics/AnalyticsController.h"
#include "analytics/DTOLocation.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "story/graph/ActionManager.h"
#include "story/quests/QuestSystem.h"
#include "story/quests/QuestXml.h"

namespace story {

void Chapter::ReadXml(const engine::Xml& xml) {
    Id = QuestXml(xml).Required("id");
    LocationIndex = QuestXml(xml).Whole("locationindex", 0);
    QuestXml::Each("day", xml, [this](const engine::Xml& element) {
        auto day = std::make_unique<Day>();
        day->ReadXml(element);
        day->Number = static_cast<int>(Days.size()) + 1;
        day->Id = day->GetTextId();
        day->ParentChapter = this;
        Days[day->Number] = std::move(day);
    });
    CurrentDayId = Days.empty() ? 0 : 1;
}

Day* Chapter::GetCurrentDay() const {
    auto day = Days.find(CurrentDayId);
    return day == Days.end() ? nullptr : day->second.get();
}

// Behind the scene that plays: what it has brought is saved before the next one begins.
void Chapter::RunZeroQuests() {
    ActionManager::Afterwards([] {
        Chapter* chapter = QuestSystem::Instance()->GetCurrentChapter();
        if (Day* day = chapter ? chapter->GetCurrentDay() : nullptr) {
            day->RunZeroQuests();
        }
    });
}

bool Chapter::NextDayFix() {
    if (!Days.contains(CurrentDayId + 1)) {
        return false;
    }
    ++CurrentDayId;
    RunZeroQuests();
    return true;
}

static void Report(void (analytics::ILocationHandler::*what)(const analytics::DTOLocation&),
                   const char* action) {
    analytics::AnalyticsController::Call<analytics::ILocationHandler>(
        [&](analytics::ILocationHandler& handler) {
            (handler.*what)({.locationId = QuestSystem::Instance()->CurrentChaperId,
                             .actionId = action,
                             .levelId = game::LevelLines::Instance()->GetMatch3Level()});
        });
}

void Chapter::NextDay() {
    if (NextDayFix()) {
        return;
    }
    Report(&analytics::ILocationHandler::LocationRestored,
           analytics::AnalyticsConstants::LOCATION_ACTION_RESTORED);
    if (QuestSystem::Instance()->NextChapter()) {
        RunZeroQuests();
        game::GameController::Instance()->OnChapterSwitch();
    }
    Report(&analytics::ILocationHandler::LocationOpened,
           analytics::AnalyticsConstants::LOCATION_ACTION_OPENED);
}

}  // namespace story
