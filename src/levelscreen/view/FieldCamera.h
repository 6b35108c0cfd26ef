#pragma once

#include "core/util/MonoSingleton.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Routine.h"
#include "engine/scene/SceneObject.h"

namespace levelscreen {

// Sits on the camera that sees the board: fits it to the board, and slides the board in and out.
class FieldCamera : public core::MonoSingleton<FieldCamera> {
    REFLECTED(core::MonoSingleton<FieldCamera>)

    float MinFOV = 2;  // half of the height that is seen, in units of the world
    float MaxFOV = 5;
    engine::Ref<engine::SceneObject> target;  // the board

    engine::Camera& Camera() const { return Object().Need<engine::Camera>(); }

    // For a board that was just built: it waits below the screen. Windows that stand in the world
    // are seen as large as the board until RestoreUICameraSize.
    void InitField();
    void RestoreUICameraSize();

    // While one of them runs, the other ends it.
    void ShowField() { ShowFieldRoutine().Start(); }
    void HideField() { HideFieldRoutine(1).Start(); }
    engine::Routine ShowFieldRoutine();
    engine::Routine HideFieldRoutine(float additionalSpeed);  // also while the game stands still

    void WhenCreated() override;
    void EachLateStep() override { Fit(); }  // the window may have another shape now
    void WhenDisabled() override { RestoreUICameraSize(); }
    void WhenDestroyed() override;

private:
    void Fit();
    engine::Vec3 HiddenPlace() const;

    float uiCameraSize = -1;
    engine::Vec2 fittedScreen;
    bool inShow = false;
    bool inHide = false;
};

}  // namespace levelscreen
