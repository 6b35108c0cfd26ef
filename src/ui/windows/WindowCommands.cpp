#include "engine/script/Script.h"
#include "ui/windows/UIMainController.h"

namespace ui {

namespace {

UIBaseWindow& WindowNamed(engine::Script::Words words) {
    UIMainController* manager = UIMainController::Instance();
    UIBaseWindow* window = words.empty() ? nullptr : manager->GetWindow(words[0].text);
    if (!window) {
        throw engine::ScriptError("there is no such window");
    }
    return *window;
}

const engine::ScriptCommand commands[] = {
    {"open NAME", "opens a window",
     [](engine::Script& script, engine::Script::Words words) {
         WindowNamed(words).OpenWindow();
         script.Step();
     }},
    {"close NAME", "closes it",
     [](engine::Script& script, engine::Script::Words words) {
         WindowNamed(words).CloseWindow();
         script.Step();
     }},
};

}  // namespace

}  // namespace ui
