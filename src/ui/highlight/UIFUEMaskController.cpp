#include "ui/highlight/UIFUEMaskController.h"

namespace ui {

using engine::Rect;
using engine::Vec2;

FIELDS(UIFUEMaskController, outImage, innerImage, skipImage, knownImage)

constexpr float Room = 8;           // around what is shown
constexpr float PictureSize = 192;  // of the light's picture, at which its ends have their shape

void UIFUEMaskController::Show(const FUEMaskProperties& properties, PlaceOnScreen shown,
                               Entrance entrance) {
    maskProperties = properties;
    hasHole = !properties.isClickable;  // a tap goes on, wherever it comes
    place = std::move(shown);
    SetClickable(properties.isClickable);
    Vec2 more = properties.additionalScale;
    bool hasMore = more != Vec2();
    float from = entrance.fromScale * (hasMore ? more.x : 1);
    float to = hasMore ? more.y : 1;
    Fade(entrance.fromOpacity, 1, entrance.seconds);
    closingIn.Kill();
    scale = from;
    closingIn = engine::Tween::Value(this, from, to, entrance.seconds,
                                     [this](float value) { scale = value; });
    closingIn.SetEase(engine::Ease::OutCubic);
    SetProperties();
}

void UIFUEMaskController::Hide(float seconds) {
    Fade(opacity, 0, seconds);
}

void UIFUEMaskController::Fade(float from, float to, float seconds) {
    fading.Kill();
    opacity = from;
    fading =
        engine::Tween::Value(this, from, to, seconds, [this](float value) { opacity = value; });
}

void UIFUEMaskController::SetClickable(bool clickable) {
    maskProperties.isClickable = clickable;
    if (skipImage) {
        skipImage->SetActive(clickable);
    }
    if (knownImage) {
        knownImage->SetActive(false);
    }
}

void UIFUEMaskController::AskWhetherKnown() {
    maskProperties.isClickable = true;
    if (knownImage) {
        knownImage->SetActive(true);
    }
}

std::optional<Rect> UIFUEMaskController::Light() const {
    std::optional<Rect> shown = maskProperties.isOn && place ? place() : std::nullopt;
    if (!shown) {
        return {};
    }
    const float pixels = Object().WorldScale().x;  // in a unit
    Vec2 size = maskProperties.size == Vec2() ? shown->Size() + Vec2(Room, Room) * (2 * pixels)
                                              : maskProperties.size * pixels;
    Vec2 low =
        shown->Centre() - Vec2(size.x * maskProperties.pivot.x, size.y * maskProperties.pivot.y);
    return Rect{low.x, low.y, size.x, size.y};
}

void UIFUEMaskController::SetProperties() {
    const std::optional<Rect> light = Light();
    const float pixels = Object().WorldScale().x;
    UIImageMaskController& dark = *outImage;
    dark.texture = maskProperties.sprite;
    dark.size = Vec2(PictureSize, PictureSize) * pixels;
    dark.slice = maskProperties.slice * pixels;
    dark.flipXY = maskProperties.flipXY;
    dark.mirrorX = maskProperties.mirrorX;
    dark.mirrorY = maskProperties.mirrorY;
    dark.opacity = maskProperties.isOn ? opacity * maskProperties.opacity : 0;
    dark.position = light ? light->Centre() : Vec2();
    dark.scale = light ? light->Size() * (scale / dark.size.x) : Vec2();
    dark.ApplyParams();

    // Whoever is quick needn't wait for the light to come to rest.
    const engine::RectTransform& screen = *Object().Rect();
    Vec2 low = light ? screen.ToLocal(light->Min()) : Vec2();
    Vec2 high = light ? screen.ToLocal(light->Max()) : Vec2();
    const Rect hole{low.x, low.y, high.x - low.x, high.y - low.y};
    Object().Need<CutOutImage>().SetTargetRect(hasHole ? hole : Rect());
    if (innerImage) {
        innerImage->picture = maskProperties.sprite + "-rim";
        innerImage->colour.a = light ? opacity : 0;
        innerImage->Object().SetPosition((low + high) / 2);
        innerImage->Object().Rect()->SetSize((high - low) * scale);
    }
}

}  // namespace ui
