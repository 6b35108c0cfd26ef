/*
 * Script values and commands that read and change the level being played. OpenLevel stands guard
 * for those that need a session: it throws a ScriptError when none is open, and several call it
 * for that alone. The "leaves" command reaches further than the rest, as it changes the purse, the
 * saved progress and the current place, and adds a handler for later session starts.
 */
#include "engine/base/Format.h"
#include "engine/script/Script.h"
#include "game/Purse.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "levelscreen/tasks/SeamlessAnimalStandardTaskLogic.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/chipsets/ChipSet.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/levels/files/LevelText.h"
#include "match3/moves/SessionAssistant.h"

namespace tools {

using match3::SessionAssistant;

static match3::LevelLogic& OpenLevel() {
    if (!SessionAssistant::Logic()) {
        throw engine::ScriptError("no level is open");
    }
    return *SessionAssistant::Logic();
}

// Read from the loader and not from the session, so it asks for no open level.
static const engine::ScriptValue levelPlayed("level", [] {
    return std::to_string(match3::LevelLoadController::CurrentLevel);
});

// As a level's file has them: "o a b l 25"
static const engine::ScriptValue coloursThatCome("colours", []() -> std::string {
    OpenLevel();
    std::string words;
    for (const auto& [colour, weight] : match3::ChipSet::GetChipset().GetColorWeightlist()) {
        words += (words.empty() ? "" : " ") + match3::GoalWord(colour);
        // The usual weight is left out: in "o a b l 25" the first three colours have it, and only
        // l comes with a weight of its own, 25.
        words += weight == match3::UsualWeight ? "" : engine::Format(" {0}", weight);
    }
    return words;
});

static const engine::ScriptCommand commands[]{
    {"win", "reaches all goals of the open level",
     [](engine::Script&, engine::Script::Words) { OpenLevel().ForceFinish(); }},
    {"moves COUNT", "so many moves are left; with none the level is lost",
     [](engine::Script&, engine::Script::Words words) {
         // Called for its check alone, so that a missing level is reported before the number is
         // read.
         OpenLevel();
         SessionAssistant::SetMovesCount(engine::ScriptNumber<int>(words, 0));
     }}};

// As the animal's tournament does whenever a level starts.
static void PlayForLeaves() {
    SessionAssistant::Main().ReplaceStandardTaskLogic(
        levelscreen::SeamlessAnimalStandardTaskLogic::StaticType());
}

static const engine::ScriptValue leaves("leaves", [] {
    return std::to_string(
        game::Purse::Instance()->GetCurrency(core::SoftCurrencyType::SeamlessAnimal));
});

static const engine::ScriptCommand tournament{
    "leaves COUNT",
    "from now on levels cost leaves, as in the animal's tournament; there are so many",
    [](engine::Script&, engine::Script::Words words) {
        OpenLevel();
        constexpr auto Leaves = core::SoftCurrencyType::SeamlessAnimal;
        game::Saved<game::ProgressData>().SetHiddenCurrency(0, Leaves);
        game::Purse::Instance()->SetCurrency(engine::ScriptNumber<int>(words, 0), Leaves);
        // Only the type changes; the key and the number of the current level stay as they were.
        game::PlayedLevel level = game::Place::Level();
        level.type = core::Match3Type::EventWithOwnCurrency;
        game::Place::SetLevel(level);
        // Nothing is replaced yet: the task logic changes when a session starts, so the open level
        // goes on with the one it has.
        SessionAssistant::OnSessionStart.Add(&SessionAssistant::Main(), PlayForLeaves);
    }};

}  // namespace tools
