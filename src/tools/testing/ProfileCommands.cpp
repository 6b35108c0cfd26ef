#include "engine/script/Script.h"
#include "game/GameController.h"
#include "park/rating/RatingController.h"
#include "social/cups/CupController.h"

namespace tools {

using engine::Script;
using engine::ScriptError;
using social::CupController;

static void FillCup(Script&, Script::Words words) {
    if (!game::GameController::GameStarted()) {
        throw ScriptError("the game hasn't started yet");
    }
    const std::string id = words.empty() ? "" : words[0].text;
    if (!CupController::GetCupItemById(id)) {
        throw ScriptError("a cup of CupSettings");
    }
    if (const int points = engine::ScriptNumber<int>(words, 1); points > 0) {
        CupController::AddPoints(id, points);
    } else {
        CupController::ClearCupProgress(id);
    }
}

static void RaiseRating(Script&, Script::Words words) {
    park::RatingController::DebugAddCurrency(engine::ScriptNumber<int>(words, 0));
}

static const engine::ScriptCommand profileCommands[] = {
    {"cup NAME POINTS", "so many more points for a cup of the profile; with 0 it is empty again",
     FillCup},
    {"rate POINTS", "the park is worth so much more", RaiseRating},
};

}  // namespace tools
