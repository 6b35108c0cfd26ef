#pragma once

#include "engine/base/Matrix.h"
#include "engine/scene/Component.h"

namespace engine {

// Looks at the world along z, without perspective. Its object's place is the middle of the view.
class Camera : public Component {
    REFLECTED(Component)

    float halfHeight = 5;  // of what is seen, in units of the world
    int order = 0;         // a higher one draws over a lower one
    int cullingMask = -1;  // bit n: sees objects of layer n

    // The one that is on and tagged "MainCamera", else the first that is on; null when there is
    // none.
    static Camera* Main();

    bool Sees(int layer) const { return (cullingMask >> layer & 1) != 0; }

    // Pixels of the screen, origin bottom left.
    Matrix ToScreen() const;
    Vec2 ToScreen(Vec3 world) const { return ToScreen().Point(world).Flat(); }
    Vec3 ToWorld(Vec2 screen) const;  // at the depth of the world's z = 0
};

}  // namespace engine
