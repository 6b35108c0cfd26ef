/*
 * Gives scripts a hold on the board in the open level scene. One command puts a board from a file
 * in place of the level, another chooses the booster for the next touch. Two kinds of names,
 * "cell" and "piece", are turned into the scene object of a slot, or into null when there is none.
 * They all work on the main FieldAssistant or ControlAssistant, and check that it exists before
 * they use it.
 */
#include <optional>

#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "engine/script/Script.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/input/ControlAssistant.h"
#include "levelscreen/view/FieldCamera.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/levels/files/LevelText.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"
#include "tools/boards/BoosterNamed.h"

namespace tools {

static void ShowBoard(engine::Script& script, engine::Script::Words words) {
    constexpr int Moves = 20;
    // The two branches differ in type, so the result is a temporary string, which the reference
    // keeps alive to the end of the function.
    const std::string& file = words.empty() ? "" : words[0].text;
    std::optional<std::string> text = engine::Files::Read(file);
    if (!text || !match3::FieldAssistant::HasMain()) {
        throw engine::ScriptError(engine::Format("no level is open, or there is no {0}", file));
    }
    script.Step();  // the open level may still be about to begin
    levelscreen::HUDController::HideTaskPanel();
    // The level that is open has to have its field up before another is loaded over it; the same
    // wait further down is for the new board.
    script.StepUntil(&match3::SessionAssistant::IsFieldShown, "the open level");
    match3::LevelLoadController::LoadLevel(match3::ReadLevelText(engine::ParseOutline(*text, file)),
                                           {.steps = Moves});
    if (levelscreen::FieldCamera* camera = levelscreen::FieldCamera::Instance()) {
        camera->ShowField();
    }
    script.StepUntil(&match3::SessionAssistant::IsFieldShown, "the board");
}

static const engine::ScriptCommand command{
    "board FILE", "plays a board written in letters in place of the open level", ShowBoard};

static void ChooseBooster(engine::Script& script, engine::Script::Words words) {
    if (words.empty() || !levelscreen::ControlAssistant::HasMain()) {
        throw engine::ScriptError("no level is open, or the booster is missing");
    }
    // An unknown name throws in BoosterNamed before SwitchContext runs, so the booster chosen
    // earlier stays.
    levelscreen::ControlAssistant::Main().SwitchContext(BoosterNamed(words[0].text));
    script.Step();
}

static const engine::ScriptCommand boosters{
    "booster NAME", "the next touch belongs to it: hammer, glove or rockets", ChooseBooster};

// "cell 3 4": column and row, from the lower left
static engine::SceneObject* FindCell(std::string_view name) {
    int column = -1, row = -1;
    // Both numbers must be read: "cell 3" gives 1 and so no cell. The copy is there because sscanf
    // needs a closing zero, which a string_view doesn't promise.
    bool named = std::sscanf(std::string(name).c_str(), "cell %d %d", &column, &row) == 2;
    match3::Slot* slot = named && match3::FieldAssistant::HasMain()
                             ? match3::FieldAssistant::Main().GetSlot(column, row)
                             : nullptr;
    return slot ? &slot->Object() : nullptr;
}

static const engine::ScriptNames cells("cell", FindCell);

// "piece AppleInPaper": the first cell with one, as Pieces.scene calls it
static engine::SceneObject* FindPiece(std::string_view name) {
    std::vector<match3::Slot*> found;
    if (match3::FieldAssistant::HasMain()) {
        match3::FieldAssistant::Main().GetSlots(
            [name](const match3::Slot& slot) {
                // The space makes the whole last word count: "piece AppleInPaper" finds
                // AppleInPaper, but not a piece called Paper.
                return slot.GetChip() && name.ends_with(" " + slot.GetChip()->Object().Name());
            },
            found);
    }
    // With several such pieces, the first in the order of GetSlots is taken.
    return found.empty() ? nullptr : &found[0]->Object();
}

static const engine::ScriptNames pieces("piece", FindPiece);

}  // namespace tools
