#pragma once

#include "engine/canvas/RawImage.h"
#include "engine/draw/Camera.h"

namespace engine {

// Shows what a camera saw at one moment, while the world goes on. The picture is taken by whoever
// draws the next frame, even if the camera is off by then.
class Photo : public RawImage {
    REFLECTED(RawImage)

    // Also into a PNG, if that is named.
    void Take(const Camera& camera, int cullingMask, Vec2 pixels, const std::string& file = "");
    void Forget();  // frees its pixels

    bool IsDue() const;

    Ref<const Camera> camera;
    int cullingMask = 0;

    void WhenDestroyed() override { Forget(); }

protected:
    // On a screen that was turned since, its middle.
    void AddQuads(std::vector<Quad>& quads) const override;

private:
    Vec2 size;  // in pixels
};

}  // namespace engine
