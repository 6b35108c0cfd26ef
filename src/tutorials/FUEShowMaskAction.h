#pragma once

#include "engine/scene/Template.h"
#include "ui/highlight/FUEMaskProperties.h"
#include "ui/highlight/PlaceOnScreen.h"

namespace tutorials {

class UIGameFUEWindow;

// Puts something into the light, with a hand that shows the press. Its object lies over the light:
// a button beside this takes the press there.
class FUEShowMaskAction : public engine::Component {
    REFLECTED(engine::Component)

    ui::FUEMaskProperties data;
    std::string anchor;                             // what is lit, by the name of its UIAnchor
    engine::Ref<const engine::SceneObject> root;    // ... or as the tutorial finds it
    engine::Ref<const engine::SceneObject> around;  // to be read, too: nobody stands before it
    engine::Ref<engine::Template> additionalItemTemplate;

    void ShowMask(UIGameFUEWindow& window);
    void HideMask();

    // What is to be lit isn't on the screen.
    bool IsLost() const;

    void EachLateStep() override;

private:
    ui::PlaceOnScreen Target() const;

    engine::Ref<UIGameFUEWindow> shownIn;
    engine::Ref<engine::SceneObject> hand;
};

}  // namespace tutorials
