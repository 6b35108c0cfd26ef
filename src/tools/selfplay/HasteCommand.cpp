#include "engine/draw/Display.h"
#include "engine/input/Input.h"
#include "engine/scene/Time.h"
#include "engine/script/Script.h"

namespace tools {

using engine::Input;

static void TapInHaste(engine::Script& script, engine::Vec2 place) {
    Input::Press(place);
    script.Step(3);
    Input::Release(place);
}

static const engine::ScriptCommand haste{
    "haste SECONDS", "somebody can't wait: taps on there, taps in the middle, and presses back",
    [](engine::Script& script, engine::Script::Words words) {
        constexpr double Apart = 0.2;
        const double end = engine::Time::Now() + engine::ScriptNumber<double>(words, 0);
        const engine::Vec2 there = Input::Main().place;
        while (engine::Time::Now() < end) {
            for (engine::Vec2 place : {there, there, engine::Display::Size() * 0.5f}) {
                TapInHaste(script, place);
                script.Step(engine::Time::StepsFor(Apart));
            }
            Input::PressKey("Escape");
            script.Step();
            Input::ReleaseKey("Escape");
            script.Step(engine::Time::StepsFor(Apart));
        }
    }};

}  // namespace tools
