#include "story/quests/EventPack.h"

#include "core/graph/Holds.h"
#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "story/graph/ActionManager.h"
#include "story/quests/QuestXml.h"

namespace story {

FIELDS(EventPackSettings::Stage, stageName, condition)
FIELDS(EventPackSettings, stage)

void EventPack::ReadXml(const engine::Xml& xml) {
    BaseQuestPack::ReadXml(xml);
    continueWhenAnyQuestComplete = QuestXml(xml).Flag("continueWhenAnyQuestComplete", true);
}

std::vector<QuestGroup*> EventPack::GetAvailableQuestGroups() {
    return IsEventPackUnlocked() ? BaseQuestPack::GetAvailableQuestGroups()
                                 : std::vector<QuestGroup*>();
}

bool EventPack::IsEventPackUnlocked() {
    return (continueWhenAnyQuestComplete && GetCompletedQuestsCount() > 0) ||
           core::AllHold(Conditions);
}

void EventPack::TryRunEventPack() {
    if (IsEventPackUnlocked() && !ActionManager::Plays()) {
        RunZeroQuests();
    }
}

void EventPackSettings::SetCondition(EventPack& pack) {
    auto* settings = core::Settings::Find<EventPackSettings>();
    Stage* known = settings ? engine::FindIn(settings->stage, pack.Id, &Stage::stageName) : nullptr;
    if (!known) {
        engine::Log::Error("Not found eventPack {0}", pack.Id);
        return;
    }
    for (const auto& condition : known->condition) {
        pack.Conditions.push_back(condition.get());
    }
}

}  // namespace story
