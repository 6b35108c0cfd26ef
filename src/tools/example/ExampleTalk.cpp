/*
 * Shows one line at a time in a bubble, for two figures in turn, and keeps a camera of its own
 * that is fitted to the display at each step. One counter picks both the figure and the line.
 */
#include "engine/draw/Camera.h"
#include "engine/draw/Display.h"
#include "engine/scene/World.h"
#include "story/dialogue/UIDialogueBubble.h"
#include "ui/widgets/UIBubbles.h"

namespace tools {

// Lets two figures say their lines in turn.
class ExampleTalk : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<ui::UIBubbles> bubbles;
    engine::Ref<engine::SceneObject> left;
    engine::Ref<engine::SceneObject> right;
    std::vector<std::string> lines;

    void SayNext() {
        using Side = ui::UIBubble::ShowSide;
        if (said) {
            said->Hide();
        }
        if (lines.empty()) {
            return;
        }
        // Even counts belong to the left figure. With three lines the speakers swap on the second
        // round: the first line is said by the left at count 0 and by the right at count 3.
        bool speaksLeft = next % 2 == 0;
        ui::BubbleSpeaker speaker{speaksLeft ? left : right, {0, 130}, true};
        said = &bubbles->ShowBubble<story::UIDialogueBubble>(speaker, lines[next % lines.size()],
                                                             speaksLeft ? Side::Right : Side::Left);
        ++next;
    }

    void WhenStarted() override { SayNext(); }

    // Looks at the canvas itself, so figures on it are where those of the park would be.
    void WhenCreated() override {
        camera = &engine::World::Current().Create("camera").Add<engine::Camera>();
        EachStep();
    }
    void EachStep() override {
        engine::Vec2 screen = engine::Display::Size();
        // With the camera in the middle of the display, half the height reaches both edges: 540
        // for a display 1080 high.
        camera->halfHeight = screen.y / 2;
        camera->Object().SetPosition(screen / 2);
    }
    void WhenDestroyed() override {
        // The camera was made as an object in the world, so it is taken away here along with this
        // component.
        if (camera) {
            camera->Object().Destroy();
        }
    }

private:
    engine::Ref<engine::Camera> camera;
    engine::Ref<ui::UIBubble> said;
    std::size_t next = 0;
};

FIELDS(ExampleTalk, bubbles, left, right, lines)
METHODS(ExampleTalk, SayNext)

}  // namespace tools
