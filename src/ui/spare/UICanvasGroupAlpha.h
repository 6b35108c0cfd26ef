#pragma once

#include "engine/canvas/CanvasGroup.h"

namespace ui {

// Shows and hides a group without switching it off.
class UICanvasGroupAlpha : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::CanvasGroup> canvasGroup;  // that on the same object unless told

    void Show(bool visible) { canvasGroup->alpha = visible ? 1 : 0; }
    void Hide(bool visible) { Show(!visible); }
    void SetInteractable(bool value) { canvasGroup->interactable = value; }
    void SetActive(bool value) {
        Show(value);
        SetInteractable(value);
    }

    void WhenRead() override;
};

}  // namespace ui
