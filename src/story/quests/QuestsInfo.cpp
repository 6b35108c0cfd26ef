#include "core/log/BreadcrumbsHelpers.h"
#include "engine/base/Format.h"
#include "game/GameController.h"
#include "game/save/SavePart.h"
#include "story/quests/QuestData.h"
#include "story/quests/QuestSystem.h"

namespace story {

using core::BreadcrumbsHelpers;

static std::string Tell(const char* system, const std::string& chapter, int day) {
    return engine::Format("[Quests: system = {0}, chapter = {1}, day = {2}]", system, chapter, day);
}

static const BreadcrumbsHelpers::Answer quests(BreadcrumbsHelpers::quests, [] {
    if (QuestSystem* system = QuestSystem::Instance()) {
        const Chapter* chapter = system->GetCurrentChapter();
        return Tell("QuestSystem", system->CurrentChaperId, chapter ? chapter->CurrentDayId : 0);
    }
    if (game::GameController::IsProgressLoaded()) {
        const auto& saved = game::Saved<QuestData>();
        return Tell("QuestData", saved.currentChapter, saved.currentDay);
    }
    return Tell("QuestData", "", 0);
});

}  // namespace story
