#include "engine/canvas/Button.h"

#include "engine/base/Maths.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/draw/Picture.h"
#include "engine/scene/SceneObject.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/SoundLibrary.h"

namespace engine {

FIELDS(Button, clicked, sound, pressedPicture, disabledPicture, highlightedPicture, restPicture)
METHODS(Button, Click)

void Button::Click() {
    Mixer::Play(SoundLibrary::Find(sound));
    TakeClick();
    clicked();
}

void Button::WhenClicked(const Pointer&) {
    if (CanBeUsed()) {
        Click();
    }
}

void Button::WhenPressed(const Pointer&) {
    held = true;
    if (CanBeUsed()) {
        Squash(0.04f);
    }
}

void Button::WhenReleased(const Pointer&) {
    if (shownLook == Look::Pressed) {
        Squash(-0.05f);
    }
    held = false;
    ShowLook();
}

void Button::WhenDisabled() {
    held = over = false;
    squash.Complete();
    Sink(false);
    ShowPicture(Look::Normal);
}

void Button::ShowLook() {
    Look look = !CanBeUsed()   ? Look::Disabled
                : held && over ? Look::Pressed
                : over         ? Look::Highlighted
                               : Look::Normal;
    ShowPicture(look);
    Sink(look == Look::Pressed && shownPicture != restPicture);
}

void Button::ShowPicture(Look look) {
    Image* image = Object().Get<Image>();
    if (!image || (look == shownLook && image->picture == shownPicture)) {
        return;
    }
    // Somebody may have given it another one since; a copy of a locked button has the locked one.
    if (image->picture != PictureFor(Look::Pressed) &&
        image->picture != PictureFor(Look::Disabled) &&
        (highlightedPicture.empty() || image->picture != highlightedPicture)) {
        restPicture = image->picture;
    }
    shownLook = look;
    image->picture = shownPicture = PictureFor(look);
    DimLabels(look == Look::Disabled && shownPicture != restPicture);
}

// The contour of letters goes with the face that they lie on.
void Button::DimLabels(bool dim) {
    constexpr Colour PaleWood{0xa8 / 255.f, 0x7a / 255.f, 0x5c / 255.f, 1};
    for (Label* label : Object().FindAll<Label>(Inactive::Include)) {
        if (dim && label->contour.a == 0) {
            label->contour = PaleWood;
        } else if (!dim && label->contour == PaleWood) {
            label->contour.a = 0;
        }
    }
}

PictureName Button::PictureFor(Look look) const {
    PictureName name = restPicture;
    if (look == Look::Highlighted && !highlightedPicture.empty()) {
        name = highlightedPicture;
    } else if (look == Look::Pressed) {
        name = pressedPicture.empty() ? PictureName(name + "-pressed") : pressedPicture;
    } else if (look == Look::Disabled) {
        std::size_t dash = name.find('-', name.find_last_of(":/") + 1);
        name = disabledPicture.empty() ? PictureName(name.substr(0, dash) + "-disabled")
                                       : disabledPicture;
    }
    return Pictures::Find(name) ? name : restPicture;
}

// A picture with borders keeps its edges as they are drawn, any other shrinks with them.
float Button::FaceDepth() const {
    constexpr float AsDrawn = 10;
    const Picture* picture = Object().Need<Image>().Shown();
    bool scaled = picture && picture->borders == Borders();
    return scaled ? AsDrawn * Object().Rect()->Size().y / picture->size.y : AsDrawn;
}

// Who has been moved by somebody else in the meantime stays there.
void Button::Sink(bool sink) {
    if (sink && sunk.empty()) {
        Vec3 depth(0, FaceDepth());
        for (auto& child : Object().Children()) {
            Vec3 rest = child->Position();
            child->SetPosition(rest - depth);
            sunk.push_back({child.get(), rest, child->Position()});
        }
    } else if (!sink) {
        for (Sunk& one : std::exchange(sunk, {})) {
            if (one.object && one.object->Position() == one.place) {
                one.object->SetPosition(one.rest);
            }
        }
    }
}

// Wider and flatter, or the reverse, and back in smaller and smaller swings. It gives way to
// anybody else who scales the button.
void Button::Squash(float amount) {
    squash.Complete();
    Vec3 rest = squashedScale = Object().Scale();
    squash = Tween::Value(this, 0.f, 1.f, 0.3f, [this, rest, amount](float part) {
        if (Object().Scale() != squashedScale) {
            return squash.Kill();
        }
        float swing = amount * (1 - part) * (1 - part) * Cos(10 * part);
        squashedScale = rest * Vec3(1 + swing, 1 - swing, 1);
        Object().SetScale(squashedScale);
    });
    squash.SetEase(Ease::Linear).SetRealTime();
}

}  // namespace engine
