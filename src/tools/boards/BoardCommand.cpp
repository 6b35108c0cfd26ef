#include <optional>

#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "engine/script/Script.h"
#include "match3/board/FieldAssistant.h"
#include "match3/levels/LevelText.h"
#include "match3/moves/SessionAssistant.h"

namespace tools {

static void ShowBoard(engine::Script& script, engine::Script::Words words) {
    script.Step();  // what is open may still be about to begin its own level
    constexpr int Moves = 20;
    static match3::FieldData data;  // a board writes to it as long as it is there
    const std::string& file = words.empty() ? "" : words[0].text;
    std::optional<std::string> text = engine::Files::Read(file);
    if (!text || !match3::FieldAssistant::HasMain()) {
        throw engine::ScriptError(engine::Format("no level is open, or there is no {0}", file));
    }
    data = match3::ReadLevelText(engine::ParseOutline(*text, file));
    match3::FieldAssistant::Main().CreateField(data);
    match3::SessionAssistant::Main().StartSession();
    match3::SessionAssistant::SetMovesCount(Moves);
    script.Step();
}

static const engine::ScriptCommand command{
    "board FILE", "plays a board written in letters in place of the open level", ShowBoard};

}  // namespace tools
