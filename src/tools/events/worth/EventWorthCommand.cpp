/*
 * Adds a script command that plays the live events by their ids, 10000 times each if no number is
 * given, and prints a line for each.
 */
#include <cstdio>

#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/script/Script.h"
#include "events/SpecialEventSettings.h"
#include "tools/events/worth/EventWorth.h"

namespace tools {

static void TellWorth(engine::Script&, engine::Script::Words words) {
    const int times = words.empty() ? 10000 : engine::ScriptNumber<int>(words, 0);
    for (const events::EventItem* event :
         core::Settings::Get<events::SpecialEventSettings>().ReadAll()) {
        const EventWorth worth = EventTrial::Play(event->id, times);
        // An event that brought no products gets no line, for instance one that no trial fits.
        if (worth.HasGifts()) {
            std::puts(engine::Format("{0}, {1}", event->id, worth.Told(times)).c_str());
        }
    }
}

static const engine::ScriptCommand eventWorth(
    "event-worth TIMES",
    "plays each live event so often without a window, and prints what it costs and brings",
    TellWorth);

}  // namespace tools
