#pragma once

#include "engine/motion/Tween.h"
#include "ui/highlight/FUEMaskProperties.h"
#include "ui/highlight/PlaceOnScreen.h"
#include "ui/highlight/UIImageMaskController.h"
#include "ui/toolkit/CutOutImage.h"

namespace ui {

// Makes the screen dark but for one thing, which stays in the light and can be touched. It follows
// that thing wherever it goes.
//
//     mask->Show(data.maskProperties, PlaceOf(button));
class UIFUEMaskController : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<UIImageMaskController> outImage;  // the dark; on a CutOutImage
    engine::Ref<engine::Image> innerImage;        // the rim of the light
    engine::Ref<engine::SceneObject> skipImage;   // says that a tap on the dark goes on
    engine::Ref<engine::SceneObject> knownImage;  // asks whether the player knows it already

    // The light comes from all around and closes in on its place.
    struct Entrance {
        float fromOpacity = 0;
        float fromScale = 2;
        float seconds = 0.6f;
    };
    void Show(const FUEMaskProperties& properties, PlaceOnScreen place) {
        Show(properties, std::move(place), Entrance());
    }
    void Show(const FUEMaskProperties& properties, PlaceOnScreen place, Entrance entrance);
    void Hide(float seconds);

    // Where the light will rest, in pixels; none while all is dark.
    std::optional<engine::Rect> Light() const;

    bool IsClickable() const { return maskProperties.isClickable; }
    void SetClickable(bool clickable);
    // Somebody has tapped beside what is to be done: one more tap, and he needn't.
    void AskWhetherKnown();

    void EachLateStep() override { SetProperties(); }

private:
    void SetProperties();
    void Fade(float from, float to, float seconds);

    FUEMaskProperties maskProperties;
    bool hasHole = true;  // what is in the light can be touched
    PlaceOnScreen place;
    float opacity = 0;
    float scale = 1;
    engine::Tween fading;
    engine::Tween closingIn;
};

}  // namespace ui
