#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/base/Refs.h"
#include "engine/scene/Routine.h"
#include "tutorials/FUEObjectStage.h"
#include "ui/windows/UIBaseWindow.h"

namespace tutorials {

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
    virtual void OnClose() { HideStage(); }

    void SwitchStage(int stage);
    void HideStage();  // the park is free to move, until the next one
    void CloseFue();

    // It leads into this window. Any other that opens ends it...
    void Hold(ui::UIBaseWindow& window) { held.emplace_back(&window); }
    bool Holds(const ui::UIBaseWindow& window) const;
    // ... or, over the window that it has led to, only has it wait. False when there is none.
    bool StepAside();

    // Nothing is shown, or what should be isn't there.
    bool IsInTheDark() const;
    // Until a window can be read. Meanwhile the player is free to do what he likes.
    bool IsWaiting() const { return isWaiting; }

    FUEObjectStage* CurrentStage() const;  // null behind the last one

protected:
    // `then` comes as soon as somebody could press something in this window, and what it shows has
    // come to its end.
    void WhenReady(
        ui::UIBaseWindow& window, std::function<void()> then,
        std::function<bool()> isDone = [] { return true; });
    virtual bool CanBePressed(const ui::UIBaseWindow& window) const { return window.IsSeen(); }
    // In the next stage. Where there is no such thing, the tutorial ends. `around` is its card.
    void ShowNext(const engine::SceneObject* thing, const engine::Component* around = nullptr);

private:
    void ShowStage();
    void Report(const char* what) const;
    engine::Routine WaitFor(engine::Ref<ui::UIBaseWindow> window, std::function<void()> then,
                            std::function<bool()> isDone);

    engine::Refs<ui::UIBaseWindow> held;
    bool isShown = false;  // the current stage
    bool isWaiting = false;
};

}  // namespace tutorials
