#include "match3/pieces/BerryChip.h"

#include <map>

#include "engine/base/Format.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(BerryChip)

constexpr double SecondsToBreak = 0.1;

bool BerryChip::DoMatch(Interact::MatchInfo match) {
    if (!Has(Matching) && !IsDestroing()) {
        Set(Matching);
        Attack(match.notify ? Notify::Yes : Notify::No);
    }
    return true;
}

bool BerryChip::DoExplode(Interact::ExplosionInfo explosion) {
    if (!Has(Matching | CollapseToPowerup) && !IsDestroing() && oncePerMove.Lets(explosion)) {
        Attack(Notify::Yes);
    }
    return true;
}

// Made once for each colour: fruits leave all the time.
static const std::string& FlightOf(int id) {
    static std::map<int, std::string> flights;
    std::string& flight = flights[id];
    if (flight.empty()) {
        flight = engine::Format("{0}{1}", Constants::SIMPLE_CHIP_COLLECT_EFFECT_PREFIX, id);
    }
    return flight;
}

BerryChip::Leaving BerryChip::GetLeaving() const {
    const auto& effects = Constants::SimpleChipCrushNames;
    bool hasEffect = id >= 0 && id < static_cast<int>(effects.size());
    return {FlightOf(id), Constants::CHIP_CRUSH_SOUND, hasEffect ? effects[id] : ""};
}

// A goal that wants it flies its own effect from here; else it breaks.
void BerryChip::Attack(Notify notify) {
    SetDestroing();
    Slot* slot = GetSlot();
    if (notify == Notify::Yes && slot) {
        EventManager::Notify(&IJellyEventHandler::OnChipDestroy, slot);
    }
    Leaving leaving = GetLeaving();
    bool wanted = SessionAssistant::Collect(id, *this, leaving.flight);
    Show::Sound(leaving.sound);
    if (wanted) {
        ParentRemove();
        Object().Destroy();
    } else {
        Break().Start();
    }
}

engine::Routine BerryChip::Break() {
    Show::Clip(*this, "Destroy");
    std::string_view effect = GetLeaving().effect;
    if (!effect.empty()) {
        Show::Effect(effect, Object().WorldPosition());
    }
    co_await engine::Seconds(SecondsToBreak);
    ParentRemove();
    Object().Destroy();
}

}  // namespace match3
