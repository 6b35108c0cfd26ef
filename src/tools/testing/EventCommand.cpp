#include "engine/script/Script.h"
#include "events/EventController.h"

namespace tools {

static void StartEvent(engine::Script&, engine::Script::Words words) {
    constexpr double SecondsOfDay = 86400;
    auto* events = events::EventController::Instance();
    double days = engine::ScriptNumber<double>(words, 1);
    if (events) {
        events->StartLocally(words[0].text, static_cast<std::int64_t>(days * SecondsOfDay), 0);
    }
    if (!events || !events->HasEvent(words[0].text)) {
        throw engine::ScriptError("a live event that there is, and for how many days");
    }
}

static const engine::ScriptCommand startEvent{
    "event NAME DAYS", "a live event runs from now on, or for so much longer: event NightPicnic 2",
    StartEvent};

}  // namespace tools
