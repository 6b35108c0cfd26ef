#pragma once

#include <string>

#include "engine/base/Refs.h"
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
    virtual void OnClose() { HideStage(); }

    void SwitchStage(int stage);
    void HideStage();  // the park is free to move, until the next one
    void CloseFue();

    // Windows that open by the way. Any other ends the tutorial.
    virtual bool Expects(const ui::UIBaseWindow&) const { return false; }

    // Nothing is shown, or what should be isn't there.
    bool IsInTheDark() const;

protected:
    FUEObjectStage* CurrentStage() const;  // null behind the last one

private:
    void ShowStage();
    void Report(const char* what) const;

    bool isShown = false;  // the current stage
};

}  // namespace mainscreen
