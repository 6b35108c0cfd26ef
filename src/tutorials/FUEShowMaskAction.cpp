/*
 * Lights a target through the window's mask and lays this object over the lit rectangle.
 * ShowMask() remembers the window and makes the hand if there is a template, EachLateStep()
 * follows the light from then on, and HideMask() lets go of both.
 */
#include "tutorials/FUEShowMaskAction.h"

#include "tutorials/UIGameFUEWindow.h"
#include "ui/highlight/AdditionalItem.h"
#include "ui/windows/UIMainController.h"

namespace tutorials {

FIELDS(FUEShowMaskAction, data, anchor, root, additionalItemTemplate)

// Panels come and go, so it is looked for in each step.
ui::PlaceOnScreen FUEShowMaskAction::Target() const {
    if (anchor.empty()) {
        return ui::PlaceOf(root);
    }
    // The name is copied, so the function needs nothing of this component when it is called later.
    return [name = anchor]() -> std::optional<engine::Rect> {
        const ui::IAnchor* point =
            ui::UIMainController::Instance()->anchorController.GetAnchor(name);
        return point ? ui::PlaceOf(point->Position())() : std::nullopt;
    };
}

void FUEShowMaskAction::ShowMask(UIGameFUEWindow& window) {
    shownIn = &window;
    window.mask->Show(data, Target());
    if (additionalItemTemplate) {
        hand = &ui::AdditionalItem::CreateItem(*additionalItemTemplate, *window.handsRoot, Target())
                    .Object();
    }
    // At once, so that the object doesn't stay at its old place until the next late step.
    EachLateStep();
}

void FUEShowMaskAction::HideMask() {
    constexpr float SecondsToFade = 0.33f;
    if (UIGameFUEWindow* window = std::exchange(shownIn, nullptr)) {
        window->mask->SetClickable(false);
        window->mask->Hide(SecondsToFade);
    }
    if (hand) {
        hand->Destroy();
    }
}

bool FUEShowMaskAction::IsLost() const {
    return data.isOn && !(shownIn && shownIn->mask->Light());
}

void FUEShowMaskAction::EachLateStep() {
    const std::optional<engine::Rect> light = shownIn ? shownIn->mask->Light() : std::nullopt;
    const engine::RectTransform& screen = *Object().Parent()->Rect();
    // Local corners (10, 20) and (50, 40) give the middle (30, 30) and the size 40 by 20; without
    // light the size is zero.
    const engine::Vec2 low = light ? screen.ToLocal(light->Min()) : engine::Vec2();
    const engine::Vec2 high = light ? screen.ToLocal(light->Max()) : engine::Vec2();
    Object().SetPosition((low + high) / 2);
    Object().Rect()->SetSize(high - low);
}

}  // namespace tutorials
