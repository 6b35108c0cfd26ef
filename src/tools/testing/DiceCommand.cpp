#include "engine/script/Script.h"
#include "events/CompositeEventItem.h"
#include "events/EventController.h"
#include "events/dice/DiceEventPart.h"

namespace tools {

static events::DiceEventPart* Board() {
    auto* event = events::EventController::Find<events::CompositeEventItem>("DiceEvent");
    return event ? event->GetPart<events::DiceEventPart>() : nullptr;
}

static void Roll(engine::Script&, engine::Script::Words words) {
    events::DiceEventPart* board = Board();
    const int moves = engine::ScriptNumber<int>(words, 0);
    if (!board || moves < 2 || moves > 12) {
        throw engine::ScriptError("from 2 to 12 letterboxes, while DiceEvent runs");
    }
    board->SetMoveLogic(std::make_unique<events::DiceCheatLogic>(moves));
}

static const engine::ScriptCommand dice("dice MOVES", "from now on the dice lead so far: dice 7",
                                        Roll);

static const engine::ScriptValue stamps("stamps", [] {
    return Board() ? std::to_string(events::DiceEventPart::Tickets()) : "none";
});

}  // namespace tools
