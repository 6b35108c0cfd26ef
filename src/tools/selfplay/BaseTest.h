#pragma once

#include "engine/scene/Component.h"
#include "ui/windows/UIBaseWindow.h"

namespace tools {

// Plays the running game without anybody there: it presses through whatever window opens, and who
// derives from it does the rest. It outlives the scenes.
class BaseTest : public engine::Component {
    REFLECTED(engine::Component)

    bool autostart = false;     // as soon as the game is ready; else DoStart() begins it
    float timeScale = 50;       // how much faster the game goes then
    float timeToMoveNext = 10;  // seconds of the game until DoNext()

    void DoStart();
    void Init() { OnGameReady(); }

    void SoftCloseWindow(ui::UIBaseWindow* window);

    void WhenCreated() override;
    void WhenEnabled() override;
    void WhenDisabled() override;
    void EachLateStep() override;

protected:
    virtual void OnInit();
    virtual void OnUpdate() {}
    virtual void DoNext() {}

    // What is pressed in the windows of the park and of levels: a line for each of them.
    virtual void SoftCloseInGameWindow(ui::UIBaseWindow& window);
    virtual void SoftCloseInMatch3Window(ui::UIBaseWindow& window);

    // False, and nothing is pressed, when it is no such window.
    template <class Window, class Base>
    static bool Press(ui::UIBaseWindow& window, void (Base::*button)()) {
        auto* fitting = dynamic_cast<Window*>(&window);
        if (fitting) {
            (fitting->*button)();
        }
        return fitting;
    }

    float m_CurrentTime = 0;  // seconds of the game since the last step or start of a level
    bool m_IsReady = false;   // it plays

private:
    void OnGameReady();
};

}  // namespace tools
