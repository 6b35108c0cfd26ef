#include <optional>

#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "engine/script/Script.h"
#include "match3/board/FieldAssistant.h"
#include "match3/levels/LevelLoadController.h"
#include "match3/levels/LevelText.h"

namespace tools {

static void ShowBoard(engine::Script& script, engine::Script::Words words) {
    script.Step();  // what is open may still be about to begin its own level
    constexpr int Moves = 20;
    const std::string& file = words.empty() ? "" : words[0].text;
    std::optional<std::string> text = engine::Files::Read(file);
    if (!text || !match3::FieldAssistant::HasMain()) {
        throw engine::ScriptError(engine::Format("no level is open, or there is no {0}", file));
    }
    match3::LevelLoadController::LoadLevel(match3::ReadLevelText(engine::ParseOutline(*text, file)),
                                           {.steps = Moves});
    script.Step();
}

static const engine::ScriptCommand command{
    "board FILE", "plays a board written in letters in place of the open level", ShowBoard};

}  // namespace tools
