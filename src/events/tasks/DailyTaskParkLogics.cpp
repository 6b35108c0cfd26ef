#include <algorithm>

#include "core/util/EventManager.h"
#include "core/util/Settings.h"
#include "core/util/Whereabouts.h"
#include "events/BaseEventPart.h"
#include "events/tasks/DailyTaskSubEventItem.h"
#include "game/Purse.h"
#include "game/save/StorageController.h"
#include "settings/GameSettings.h"
#include "story/quests/Quest.h"
#include "story/quests/QuestSystem.h"

// What a task can count outside of levels.

namespace events {

// Steps of the story. Where there is none to do the task is done, so that nobody is stuck with it.
class DailyTaskCompleteQuestLogic : public EventPart, public story::IQuestHandler {
    REFLECTED(EventPart)

    std::vector<std::string> questLines;

    void OnInit() override {
        eventItem = dynamic_cast<DailyTaskSubEventItem*>(EventItem.Get());
        Listen();
    }
    // Not at once after a quest: its scenes may bring the next.
    void StartEvent() override { Check(); }
    void UpdateEvent() override {
        Listen();  // its end may have been put off
        Check();
    }
    void EndEvent() override { core::EventManager::RemoveHandler(this); }
    void OnReset() override { core::EventManager::RemoveHandler(this); }

    void CompleteQuest(story::Quest& quest) override {
        if (IsOfLine(quest)) {
            eventItem->AddProgress(1);
        }
    }

private:
    void Listen() {
        core::EventManager::RemoveHandler(this);
        core::EventManager::AddHandler(this);
    }
    bool IsOfLine(const story::Quest& quest) const {
        return std::ranges::count(questLines, quest.QuestLine) > 0;
    }
    void Check() {
        if (!story::QuestSystem::HasInstance()) {
            return;
        }
        const std::string& last = core::Settings::Get<settings::GameSettings>().maxQuest;
        const bool isAnyOpen = std::ranges::any_of(
            story::QuestSystem::Instance()->GetAllAvailableQuests(),
            [&](const story::Quest* quest) { return IsOfLine(*quest) && quest->Id != last; });
        if (!isAnyOpen) {
            eventItem->AddProgress(eventItem->maxProgress);
        }
    }

    engine::Ref<DailyTaskSubEventItem> eventItem;
};

// Coins, say, wherever they are spent.
class DailyTaskCurrencySpentLogic : public EventPart {
    REFLECTED(EventPart)

    core::SoftCurrencyType _currenyType = core::SoftCurrencyType::Coins;

    void OnInit() override {
        eventItem = dynamic_cast<DailyTaskSubEventItem*>(EventItem.Get());
        Listen();
    }
    void UpdateEvent() override { Listen(); }  // its end may have been put off
    void EndEvent() override { StopListening(); }
    void OnReset() override { StopListening(); }

private:
    void Listen() {
        StopListening();
        game::Purse::Instance()->OnCurrencyChanged.Add(this, &DailyTaskCurrencySpentLogic::Count);
    }
    void StopListening() {
        if (game::Purse::HasInstance()) {
            game::Purse::Instance()->OnCurrencyChanged.RemoveAll(this);
        }
    }
    // The purse was saved before it says so.
    void Count(core::SoftCurrencyType type, core::ValueChangedArgs<int> change) {
        if (type == _currenyType && change.New < change.Old && !eventItem->IsDone()) {
            eventItem->AddProgress(change.Old - change.New);
            game::StorageController::Instance()->SaveAll(
                core::Whereabouts::IsInLevel() ? game::FromMatch3::Yes : game::FromMatch3::No);
        }
    }

    engine::Ref<DailyTaskSubEventItem> eventItem;
};

FIELDS(DailyTaskCompleteQuestLogic, questLines)
FIELDS(DailyTaskCurrencySpentLogic, _currenyType)

}  // namespace events
