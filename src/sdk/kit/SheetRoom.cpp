#include <algorithm>

#include "engine/canvas/Upright.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

// The room of account and support, in the middle of what it lies in. On a screen that stands
// upright all in it grows until the widest sheet fills the screen. One that lies gives it no more
// height than a tablet's.
class SheetRoom : public engine::Component {
    REFLECTED(engine::Component)

    void WhenEnabled() override { Fit(); }
    void EachStep() override { Fit(); }

private:
    void Fit() {
        constexpr float WidestSheet = 1160;  // with its margins
        const engine::Vec2 room = Object().Parent()->Rect()->Size();
        if (room == _room) {
            return;
        }
        _room = room;
        const bool isUpright = engine::Upright::IsScreen();
        const float scale = isUpright ? room.x / WidestSheet : 1;
        const float height = isUpright ? room.y : std::min(room.y, room.x * 3 / 4);
        Object().SetScale({scale, scale, 1});
        Object().Rect()->SetSize(engine::Vec2(room.x, height) / scale);
    }

    engine::Vec2 _room;
};

FIELDS(SheetRoom)

}  // namespace sdk
