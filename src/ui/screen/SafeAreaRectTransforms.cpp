#include "engine/canvas/Canvas.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"
#include "ui/screen/CanvasSafeAreaManager.h"

namespace ui {

using engine::Axis;
using engine::Canvas;
using engine::RectTransform;
using engine::Ref;
using engine::SceneObject;

// What lies between the safe area and the screen's edge, in units of the canvas.
static float SafeInset(const SceneObject& element) {
    const Canvas* canvas = element.FindAbove<Canvas>();
    return CanvasSafeAreaManager::SafeRect().x / (canvas ? canvas->ScaleFactor() : 1);
}

static void WidenBy(SceneObject& element, float width) {
    RectTransform& rect = *element.Rect();
    rect.SetSize(Axis::Horizontal, rect.Size().x + width);
}

// Makes an element that is as wide as the screen as narrow as the safe area.
class ApplySafeAreaRectTransform : public engine::Component {
    REFLECTED(engine::Component)
    Ref<SceneObject> rectTransform;  // unless told, its own object

    void WhenStarted() override {
        SceneObject& element = rectTransform ? *rectTransform : Object();
        WidenBy(element, -2 * SafeInset(element));
    }
};

// Makes an element that is as wide as the safe area as wide as the screen: a background.
class IgnoreSafeAreaRectTransform : public engine::Component {
    REFLECTED(engine::Component)
    Ref<SceneObject> rectTransform;  // unless told, its own object

    void WhenStarted() override {
        SceneObject& element = rectTransform ? *rectTransform : Object();
        WidenBy(element, 2 * SafeInset(element));
    }
};

FIELDS(ApplySafeAreaRectTransform, rectTransform)
FIELDS(IgnoreSafeAreaRectTransform, rectTransform)

}  // namespace ui
