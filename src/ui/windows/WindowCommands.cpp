#include "engine/script/Script.h"
#include "ui/windows/UIMainController.h"

namespace ui {

namespace {

void RunOpen(engine::Script& script, engine::Script::Words words) {
    UIMainController* manager = UIMainController::Instance();
    UIBaseWindow* window = words.empty() ? nullptr : manager->GetWindow(words[0].text);
    if (!window) {
        throw engine::ScriptError("there is no such window");
    }
    window->OpenWindow();
    script.Step();
}

const engine::ScriptCommand open("open NAME", "opens a window", RunOpen);

}  // namespace

}  // namespace ui
