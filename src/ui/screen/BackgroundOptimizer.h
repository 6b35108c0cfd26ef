#pragma once

#include "engine/canvas/Photo.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Routine.h"

namespace ui {

// Puts a still picture in the place of what a camera sees and switches the camera off: behind a
// window nobody sees the difference, and the park needn't be drawn.
class BackgroundOptimizer : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Photo> image;  // as large as the screen; unless told, that on its object
    int layerMask = -1;                // bit n: the picture shows layer n
    float duration = 0.2f;             // seconds, to fade it in and out
    float sizeRatio = 1;               // of the picture to the screen

    // That of the scene which was switched on last.
    static BackgroundOptimizer* Instance() { return instance; }

    // What is under way the other way comes to its end first, with what follows from it or without.
    void TurnOn(engine::Callbacks callbacks = engine::Callbacks::Run);
    void TurnOff(engine::Callbacks callbacks = engine::Callbacks::Run);

    // Each Disable() needs an Enable() before it can be turned on again.
    void Disable();
    void Enable() { --disabled; }
    bool IsDisabled() const { return disabled > 0; }
    bool IsOn() const { return isOn; }

    void WhenCreated() override;
    void WhenEnabled() override { instance = this; }
    void EachStep() override;
    void WhenDestroyed() override { SwitchCamera(true); }

protected:
    virtual engine::Camera* GetCamera() const { return engine::Camera::Main(); }

private:
    static void Turn(engine::Tween& from, engine::Tween& to, engine::Callbacks callbacks);
    void TakePicture();
    engine::Routine TakePictureAgain();
    void SwitchCamera(bool on);
    void HidePicture();

    static inline engine::Ref<BackgroundOptimizer> instance;

    engine::Ref<engine::Camera> camera;
    engine::Tween fadeOn;
    engine::Tween fadeOff;
    engine::Vec2 screen;  // that the picture shows
    int disabled = 0;
    bool isOn = false;
};

}  // namespace ui
