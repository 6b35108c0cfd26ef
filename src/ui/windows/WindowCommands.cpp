#include "engine/scene/Time.h"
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

std::string WhatHinders(const std::string& name) {
    const UIBaseWindow* window = UIMainController::FindMadeWindow(name);
    return window ? window->WhatHinders() : "nobody has opened it";
}

void See(engine::Script& script, engine::Script::Words words) {
    const double patience = words.size() > 1 ? engine::ScriptNumber<double>(words, 1) : 60;
    const std::string name = words.empty() ? "" : words[0].text;
    std::string hindrance = WhatHinders(name);
    for (auto left = engine::Time::StepsFor(patience); !hindrance.empty(); --left) {
        if (left == 0) {
            throw engine::ScriptError(
                engine::Format("nobody can see the window {0}: {1}", name, hindrance));
        }
        script.Step();
        hindrance = WhatHinders(name);
    }
}

const engine::ScriptCommand commands[] = {
    {"see WINDOW [SECONDS]",
     "waits until it is open and nothing lies over it: it can be pressed; no longer than so", See},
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
