#pragma once

#include "engine/base/Vector.h"

namespace park {

class CameraController;

// Where the middle of the view may lie, so that nobody looks past the park.
class ICameraConstraints {
public:
    virtual ~ICameraConstraints() = default;

    // The nearest allowed place. With a tolerance it may lie that far outside.
    virtual engine::Vec2 Clamp(const CameraController& camera, engine::Vec2 position,
                               float tolerance) const = 0;

    // A drag may pull the camera a little beyond; let go, it comes back.
    engine::Vec2 ClampTargetPosition(const CameraController& camera, engine::Vec2 position) const;
};

// All that is seen lies in the controller's cameraVisibleRect. A view that is larger stands over
// its middle.
class RectCameraConstraints : public ICameraConstraints {
public:
    engine::Vec2 Clamp(const CameraController& camera, engine::Vec2 position,
                       float tolerance) const override;
};

}  // namespace park
