/*
 * Lets a tester decide where the dice of DiceEvent lead, from a panel or from a script. In the
 * panel, a text field is first read into a number, and a separate call then carries that number to
 * the board. Panel and script share one range check and one way to fix the score, but the panel
 * logs a refusal where the script throws. Nobody keeps the board: it is looked up anew at each
 * use, since the event can end in between.
 */
#include <optional>

#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/scene/Component.h"
#include "engine/script/Script.h"
#include "events/EventController.h"
#include "events/dice/DiceEventPart.h"
#include "events/dice/DiceTournamentEventItem.h"

namespace tools {

// Null while the event doesn't run.
static events::DiceEventPart* Board() {
    auto* event = events::EventController::Find<events::DiceTournamentEventItem>("DiceEvent");
    return event ? event->GetPart<events::DiceEventPart>() : nullptr;
}

// What two dice can say; the board shows nothing else.
static bool CanBeRolled(int score) {
    // Two ones make 2 and two sixes make 12, so 1 and 13 are refused.
    return score >= 2 && score <= 12;
}

// Callers check the score and the board first; nothing is checked here. Each score comes as a new
// logic object, which is handed over to the board.
static void Fix(events::DiceEventPart& board, int score) {
    board.SetMoveLogic(std::make_unique<events::DiceCheatLogic>(score));
}

// Has the dice of DiceEvent lead where a tester wants to be.
class DiceCheatPanel : public engine::Component {
    REFLECTED(engine::Component)

    int _diceScore = 2;
    int _lap = 2;  // counted from 1

    void OnEndEditDiceScore(std::string text) { Read(text, _diceScore); }
    void OnEndEditLapLabel(std::string text) { Read(text, _lap); }
    void SetDiceScore();
    void SetLap();
    void OnCheatsEnabledChanged(bool on);

private:
    static void Read(const std::string& text, int& number);
};

FIELDS(DiceCheatPanel, _diceScore, _lap)
METHODS(DiceCheatPanel, OnEndEditDiceScore, OnEndEditLapLabel, SetDiceScore, SetLap,
        OnCheatsEnabledChanged)

void DiceCheatPanel::Read(const std::string& text, int& number) {
    // Spaces around the number are cut off first. Text that can't be parsed leaves the number as
    // it was, so the next Set call uses the last good one.
    if (const std::optional<int> read = engine::ParseNumber<int>(engine::Trim(text))) {
        number = *read;
    } else {
        engine::Log::Error("\"{0}\" is no whole number", text);
    }
}

void DiceCheatPanel::SetDiceScore() {
    if (!Board() || !CanBeRolled(_diceScore)) {
        engine::Log::Error("The dice can't lead {0} far, or DiceEvent doesn't run", _diceScore);
    } else {
        Fix(*Board(), _diceScore);
    }
}

void DiceCheatPanel::SetLap() {
    if (Board()) {
        // Testers count from 1 and the board is given a count from 0: lap 2 goes over as 1.
        Board()->SetLapForced(_lap - 1);
    }
}

void DiceCheatPanel::OnCheatsEnabledChanged(bool on) {
    if (Board() && !on) {
        // Takes back the logic that Fix has set. Switching the cheats on changes nothing by
        // itself.
        Board()->SetMoveLogic(nullptr);
    }
}

// --- the same for scripts

static void Roll(engine::Script&, engine::Script::Words words) {
    const int score = engine::ScriptNumber<int>(words, 0);
    if (!Board() || !CanBeRolled(score)) {
        throw engine::ScriptError("from 2 to 12 letterboxes, while DiceEvent runs");
    }
    Fix(*Board(), score);
}

static const engine::ScriptCommand dice("dice MOVES", "from now on the dice lead so far: dice 7",
                                        Roll);

static const engine::ScriptValue stamps("stamps", [] {
    return Board() ? std::to_string(events::DiceEventPart::Tickets()) : "none";
});

// The board's own count, without the shift by one that SetLap makes.
static const engine::ScriptValue rounds("rounds", [] {
    return Board() ? std::to_string(Board()->Lap()) : "none";
});

}  // namespace tools
