#pragma once

#include <vector>

#include "park/camera/CameraBounds.h"

namespace park {

// For a park that no rectangle fits: the middle of the view stays inside an outline.
class PolygonCameraConstraints : public ICameraConstraints {
public:
    std::vector<engine::Vec2> CurrentCameraVisiblePoly;

    engine::Vec2 Clamp(const CameraController& camera, engine::Vec2 position,
                       float tolerance) const override;

private:
    bool IsInside(engine::Vec2 position) const;
    engine::Vec2 NearestOnOutline(engine::Vec2 position) const;
};

}  // namespace park
