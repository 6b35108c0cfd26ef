#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/base/Refs.h"
#include "engine/scene/Routine.h"
#include "mainscreen/lessons/FUEObjectStage.h"
#include "ui/windows/UIBaseWindow.h"

namespace mainscreen {

// A tutorial of the park, which goes from stage to stage. A kind has a method for each press: it
// does what the player was shown, and goes on. Whatever it takes from the player it gives back in
// OnClose(), which comes however the tutorial ends.
class UIFUEObject : public engine::Component {
    REFLECTED(engine::Component)

    std::string Key;
    engine::Refs<FUEObjectStage> stages;
    int currentStage = 0;
    float delayToNextStage = 0.3f;  // seconds
    engine::Ref<UIGameFUEWindow> _fueWindow;

    virtual void OnOpen(const std::string& key, UIGameFUEWindow& window);
    virtual void OnClose();

    void SwitchStage(int stage);
    void HideStage();  // the park is free to move, until the next one
    void CloseFue();

    // It leads into this window, which the back key leaves alone until the tutorial ends. Any other
    // that opens ends it.
    void Hold(ui::UIBaseWindow& window);
    bool Holds(const ui::UIBaseWindow& window) const;

    // Nothing is shown, or what should be isn't there.
    bool IsInTheDark() const;

protected:
    FUEObjectStage* CurrentStage() const;  // null behind the last one

    // What the window shows by then can be lit.
    engine::Routine WhenOpen(engine::Ref<ui::UIBaseWindow> window, std::function<void()> then);

private:
    void ShowStage();
    void Report(const char* what) const;

    struct Held {
        engine::Ref<ui::UIBaseWindow> window;
        bool preventedEscape = false;  // before
    };
    std::vector<Held> held;
    bool isShown = false;  // the current stage
};

}  // namespace mainscreen
