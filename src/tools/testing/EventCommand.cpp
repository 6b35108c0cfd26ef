#include "core/util/Settings.h"
#include "engine/script/Script.h"
#include "events/EventController.h"
#include "events/kinds/CollectEventItem.h"
#include "game/save/StorageController.h"

namespace tools {

static std::string KnownEvents() {
    std::string names;
    for (const events::EventItem* event :
         core::Settings::Get<events::SpecialEventSettings>().items) {
        names += " " + event->id;
    }
    return names;
}

static void StartEvent(engine::Script&, engine::Script::Words words) {
    constexpr double SecondsOfDay = 86400;
    auto* events = events::EventController::Instance();
    double days = engine::ScriptNumber<double>(words, 1);
    if (events) {
        events->StartLocally(words[0].text, static_cast<std::int64_t>(days * SecondsOfDay), 0);
    }
    if (!events || !events->HasEvent(words[0].text)) {
        throw engine::ScriptError("one of" + KnownEvents() + ", and for how many days");
    }
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

static void Collect(engine::Script&, engine::Script::Words words) {
    auto* events = events::EventController::Instance();
    auto* event = dynamic_cast<events::CollectEventItem*>(
        events && !words.empty() ? events->GetByKey(words[0].text) : nullptr);
    if (!event) {
        throw engine::ScriptError("a live event that runs and collects something, and how much");
    }
    event->SetProgress(event->Progress() + engine::ScriptNumber<int>(words, 1));
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

static const engine::ScriptCommand eventCommands[] = {
    {"event NAME DAYS", "a live event runs from now on, or for so much longer: event NightPicnic 2",
     StartEvent},
    {"collected NAME COUNT", "so much more was found for a live event: collected WhatApples 50",
     Collect},
};

}  // namespace tools
