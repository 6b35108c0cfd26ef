/*
 * The image gets its picture and that picture's size, then the element is moved by the pivot
 * against its direction, or along it on an axis that a negative scale mirrors.
 */
#include "ui/spare/UIImageWithAnchor.h"

#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"

namespace ui {

FIELDS(UIImageWithAnchor, ignoreX, ignoreY)
METHODS(UIImageWithAnchor, SetSprite)

void UIImageWithAnchor::SetSprite(const std::string& picture) {
    auto& image = Object().Need<engine::Image>();
    image.picture = picture;
    image.TakeOwnSize();
    engine::Vec2 pivot = image.Shown() ? image.Shown()->pivot : engine::Vec2();
    engine::Vec2 place = Object().Rect()->AnchoredPosition();
    if (!ignoreX) {
        // A pivot of 20 puts it at -20, or at 20 when mirrored.
        place.x = Object().Scale().x < 0 ? pivot.x : -pivot.x;
    }
    if (!ignoreY) {
        place.y = Object().Scale().y < 0 ? pivot.y : -pivot.y;
    }
    Object().Rect()->SetAnchoredPosition(place);
}

}  // namespace ui
