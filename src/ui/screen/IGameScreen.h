#pragma once

#include "ui/widgets/UIBubbles.h"
#include "ui/windows/UIBlackoutScreen.h"

namespace ui {

// What lies over the park, as far as scenes of the story need it. It is the window "GameUI".
class IGameScreen {
public:
    virtual ~IGameScreen() = default;

    virtual void OpenCutScene() = 0;  // its buttons make room for a scene
    virtual void HideHUD() = 0;
    virtual void ShowDefaultPanel() = 0;
    virtual UIBlackoutScreen* BlackoutScreen() const = 0;
    virtual UIBubbles* Bubbles() const = 0;  // of those who speak in the park
};

}  // namespace ui
