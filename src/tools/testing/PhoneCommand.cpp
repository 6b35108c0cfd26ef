#include "engine/canvas/Canvas.h"
#include "engine/canvas/TextField.h"
#include "engine/data/Assets.h"
#include "engine/draw/Display.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "engine/script/Script.h"
#include "net/platform/ScreenTurn.h"

namespace tools {

using engine::Display;
using engine::Input;
using net::ScreenOrientation;
using net::ScreenTurn;

// Comes up when somebody writes, and covers what lies there.
class ScreenKeyboard : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::SceneObject> keys;

    // A finger that leaves the field still finds everything in its place.
    void EachStep() override {
        if (Input::Main().IsDown()) {
            return;
        }
        const engine::Vec2 screen = Display::Size();
        const bool isWanted = dynamic_cast<engine::TextField*>(Input::Focus());
        const float height = isWanted ? screen.y * (screen.x < screen.y ? 0.4f : 0.5f) : 0;
        Input::SetKeyboardHeight(height);
        keys->SetActive(isWanted);
        keys->Rect()->SetSize(engine::Axis::Vertical,
                              height / Object().Need<engine::Canvas>().ScaleFactor());
    }
};

FIELDS(ScreenKeyboard, keys)

static ScreenTurn turned;

static void TurnTo(const ScreenTurn& turn) {
    turned = turn;
    const engine::Vec2 screen = Display::Size();
    const bool isUpright = screen.x < screen.y;
    const bool isWanted = turn.orientation == ScreenOrientation::Portrait ||
                          turn.orientation == ScreenOrientation::PortraitUpsideDown;
    if (isWanted != isUpright) {
        Display::Set({screen.y, screen.x});
    }
}

static void BecomePhone(engine::Script&, engine::Script::Words) {
    turned = {ScreenOrientation::LandscapeLeft, true, true, false, false};
    net::TurningScreen::Get = [] { return turned; };
    net::TurningScreen::Set = &TurnTo;
    auto* keyboard = engine::Assets::Get<engine::Template>("tools:scenes/ScreenKeyboard");
    engine::World::Current().KeepAcrossScenes(keyboard->Make());
}

static const engine::ScriptCommand phone{
    "phone", "from now on the screen turns when the game asks, and has a keyboard of its own",
    BecomePhone};

}  // namespace tools
