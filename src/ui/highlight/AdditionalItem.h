#pragma once

#include "engine/motion/Tween.h"
#include "engine/scene/Template.h"
#include "ui/highlight/PlaceOnScreen.h"

namespace ui {

// A hand that presses something, or draws the way from one thing to another; or a mark that lies on
// it. Its root is the point that it shows.
class AdditionalItem : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> hand;   // its fingertip is the middle of its parent
    engine::Ref<engine::SceneObject> arrow;  // points to the right; only where there is a way
    bool isAsLarge = false;                  // as what it lies on

    static AdditionalItem& CreateItem(const engine::Template& item, engine::SceneObject& root,
                                      PlaceOnScreen at, PlaceOnScreen to = nullptr);
    // What it lies on; none when it only points there.
    std::optional<engine::Rect> Marked() const { return isAsLarge && at ? at() : std::nullopt; }
    void DestroyItem() { Object().Destroy(); }

    void EachLateStep() override;

private:
    void Draw(engine::Vec2 from, engine::Vec2 way);

    PlaceOnScreen at;
    PlaceOnScreen to;
    double began = 0;
};

}  // namespace ui
