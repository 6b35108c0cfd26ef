#pragma once

#include <string>
#include <vector>

#include "engine/base/Event.h"
#include "engine/canvas/Control.h"
#include "engine/draw/PictureName.h"
#include "engine/input/Pointer.h"
#include "engine/motion/Tween.h"
#include "engine/sound/SoundName.h"

namespace engine {

// Sits beside its picture:
//
//     close: Image "round-red", at top-right, size 96 96
//       + Button Close
//
// While it is pressed it shows the picture named "<picture>-pressed", and what lies on it sinks
// along with the picture's face. "button-green" becomes "button-disabled" when it can't be used.
// Where there are no such pictures, its own stays.
class Button : public Control, public TakesPress, public TakesClick, public TakesHover {
    REFLECTED(Control)

    Event<> clicked;
    SoundName sound = "shared:tap";  // "" is silent
    PictureName pressedPicture;      // other names than those
    PictureName disabledPicture;
    PictureName highlightedPicture;  // under the pointer; its own stays without one

    // What a click does.
    void Click();

    void EachStep() override { ShowLook(); }
    void WhenDisabled() override;
    void WhenPressed(const Pointer& pointer) override;
    void WhenReleased(const Pointer& pointer) override;
    void WhenClicked(const Pointer& pointer) override;
    void WhenEntered(const Pointer&) override { over = true; }
    void WhenLeft(const Pointer&) override { over = false; }

protected:
    // Comes before anybody hears of the click.
    virtual void TakeClick() {}

private:
    enum class Look { Normal, Highlighted, Pressed, Disabled };

    void ShowLook();
    void ShowPicture(Look look);
    PictureName PictureFor(Look look) const;
    void DimLabels(bool dim);
    float FaceDepth() const;
    void Sink(bool sunk);
    void Squash(float amount);

    PictureName restPicture;  // as it is when nobody touches it
    std::string shownPicture;
    Look shownLook = Look::Normal;
    bool held = false;
    bool over = false;
    Tween squash;
    Vec3 squashedScale;

    struct Sunk {
        Ref<SceneObject> object;
        Vec3 rest;
        Vec3 place;
    };
    std::vector<Sunk> sunk;
};

}  // namespace engine
