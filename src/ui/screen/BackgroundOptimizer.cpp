#include "ui/screen/BackgroundOptimizer.h"

#include "engine/draw/Display.h"

namespace ui {

using engine::Callbacks;
using engine::Tween;

FIELDS(BackgroundOptimizer, image, layerMask, duration, sizeRatio)

void BackgroundOptimizer::WhenCreated() {
    if (!image) {
        image = Object().Get<engine::Photo>();
    }
    image->SetEnabled(false);
    image->colour.a = 0;
    fadeOn = Tween::Fade(image, 1, duration);
    fadeOn.OnStart(this, [this] { TakePicture(); }).OnComplete(this, [this] {
        TakePicture();  // by now, who stood beside a level's board has left
        SwitchCamera(false);
    });
    fadeOn.Pause();
    fadeOff = Tween::Fade(image, 0, duration);
    fadeOff.OnStart(this, [this] { SwitchCamera(true); }).OnComplete(this, [this] {
        HidePicture();
    });
    fadeOff.Pause();
}

void BackgroundOptimizer::TurnOn(Callbacks callbacks) {
    if (!IsDisabled() && !isOn) {
        isOn = true;
        Turn(fadeOff, fadeOn, callbacks);
    }
}

void BackgroundOptimizer::TurnOff(Callbacks callbacks) {
    if (isOn) {
        isOn = false;
        Turn(fadeOn, fadeOff, callbacks);
    }
}

void BackgroundOptimizer::Turn(Tween& from, Tween& to, Callbacks callbacks) {
    if (from.IsPlaying()) {
        from.Complete(callbacks);
    }
    to.Restart();
}

void BackgroundOptimizer::Disable() {
    TurnOff();
    ++disabled;
}

void BackgroundOptimizer::EachStep() {
    if (image->IsEnabled() && screen != engine::Display::Size()) {
        screen = engine::Display::Size();
        TakePictureAgain().Start();
    }
}

// First the camera fits the new screen, then the canvas that it sees.
engine::Routine BackgroundOptimizer::TakePictureAgain() {
    co_await engine::NextStep();
    co_await engine::NextStep();
    if (image->IsEnabled()) {
        TakePicture();
    }
}

void BackgroundOptimizer::TakePicture() {
    image->SetEnabled(true);
    if (!camera) {
        camera = GetCamera();
    }
    screen = engine::Display::Size();
    if (camera) {
        image->Take(*camera, layerMask, screen * sizeRatio);
    }
}

void BackgroundOptimizer::SwitchCamera(bool on) {
    if (camera) {
        camera->SetEnabled(on);
    }
}

void BackgroundOptimizer::HidePicture() {
    image->SetEnabled(false);
    image->Forget();
}

}  // namespace ui
