#include <map>

#include "core/util/Settings.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/script/Script.h"
#include "events/EventController.h"
#include "events/chests/ConditionalChestEventItem.h"
#include "events/kinds/CollectEventItem.h"
#include "events/parts/CoreTaskLogicEventPart.h"
#include "events/piggybank/PiggyBankEventItem.h"
#include "events/tasks/IDailyTaskEventItem.h"
#include "events/tournaments/TournamentEventItem.h"
#include "game/save/StorageController.h"

namespace tools {

static std::string KnownEvents() {
    std::string names;
    for (const events::EventItem* event :
         core::Settings::Get<events::SpecialEventSettings>().ReadAll()) {
        names += " " + event->id;
    }
    return names;
}

static void StartEvent(engine::Script&, engine::Script::Words words) {
    auto* events = events::EventController::Instance();
    double days = engine::ScriptNumber<double>(words, 1);
    if (events) {
        events->StartLocally(words[0].text, static_cast<std::int64_t>(days * engine::Clock::Day),
                             0);
    }
    if (!events || !events->HasEvent(words[0].text)) {
        throw engine::ScriptError("one of" + KnownEvents() + ", and for how many days");
    }
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

static bool Collect(events::EventItem* event, int count) {
    if (auto* collects = dynamic_cast<events::CollectEventItem*>(event)) {
        collects->AddProgress(count);
    } else if (auto* chest = dynamic_cast<events::ConditionalChestEventItem*>(event)) {
        for (int i = 0; i < count; ++i) {
            chest->GetPart<events::ConditionalChestPart>()->IncrementLevel();
        }
    } else if (auto* jar = dynamic_cast<events::PiggyBankEventItem*>(event)) {
        jar->SetBalance(jar->Balance() + count);
    } else if (auto* tournament = dynamic_cast<events::TournamentEventItem*>(event)) {
        tournament->AddScores(count);
    } else {
        return false;
    }
    return true;
}

static void Collect(engine::Script&, engine::Script::Words words) {
    auto* events = events::EventController::Instance();
    if (!events || words.empty() ||
        !Collect(events->GetByKey(words[0].text), engine::ScriptNumber<int>(words, 1))) {
        throw engine::ScriptError("a live event that runs and collects something, and how much");
    }
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

static void DoTask(engine::Script&, engine::Script::Words words) {
    auto* events = events::EventController::Instance();
    auto* event = dynamic_cast<events::IDailyTaskEventItem*>(
        events && !words.empty() ? events->GetByKey(words[0].text) : nullptr);
    const int number = engine::ScriptNumber<int>(words, 1);
    if (!event || number < 1 || number > std::ssize(event->RuntimeActiveTasks())) {
        throw engine::ScriptError("a live event with tasks, which of them, and how much is done");
    }
    event->RuntimeActiveTasks()[number - 1]->AddProgress(engine::ScriptNumber<int>(words, 2));
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

// Beside the level's own rules, which have 50.
static void ListPriorities(engine::Script&, engine::Script::Words) {
    std::multimap<int, std::string, std::greater<>> priorities;
    for (const events::EventItem* known :
         core::Settings::Get<events::SpecialEventSettings>().ReadAll()) {
        const auto* event = dynamic_cast<const events::CompositeEventItem*>(known);
        if (auto* part = event ? event->GetPart<events::CoreTaskLogicEventPart>() : nullptr) {
            priorities.emplace(part->Prior(), event->id);
        }
    }
    for (const auto& [priority, id] : priorities) {
        std::puts(engine::Format("{0} {1}", priority, id).c_str());
    }
}

// "LongWeekend 2 340", the place and the points.
static std::string Seats() {
    std::vector<std::string> seats;
    for (const auto* event :
         events::EventController::Instance()->GetEvents<events::TournamentEventItem>()) {
        for (const events::TournamentPart* table : event->GetParts<events::TournamentPart>()) {
            seats.push_back(
                engine::Format("{0} {1} {2}", event->id, table->Position, table->Scores));
        }
    }
    return engine::Join(seats, ", ");
}

static const engine::ScriptValue seats("seats", Seats);

static const engine::ScriptCommand eventCommands[] = {
    {"event-priorities", "lists which live events have a say in levels, the highest m_Prior first",
     ListPriorities},
    {"event NAME DAYS", "a live event runs from now on, or for so much longer: event NightPicnic 2",
     StartEvent},
    {"collected NAME COUNT", "so much more was found for a live event: collected WhatApples 50",
     Collect},
    {"task NAME NUMBER COUNT", "so much more of a task is done: task ThreeThings 1 60", DoTask},
};

}  // namespace tools
