#include <algorithm>
#include <utility>

#include "events/BaseEventPart.h"
#include "park/camera/CameraController.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/WindowName.h"

namespace events {

using ui::UIMainController;

// While a live event runs, some windows show things of the world in front of themselves.
class UIWindowCanvasRenderModePart : public EventPart {
    REFLECTED(EventPart)
    std::string canvasRenderModeId;
    bool match3Camera = false;  // things of the board, not of the park
    std::vector<ui::WindowName> windowIds;

    void OnInit() override;
    void OnDisable() override;
    void OnReset() override { OnDisable(); }

private:
    void Hook(std::string id);
    void Unhook(std::string id);
    void SetCanvasRenderMode();
    void RevertCanvasRenderMode();
    void FreezePark(bool freeze) const;

    std::vector<std::string> appliedWindows;
    bool isSet = false;
};

FIELDS(UIWindowCanvasRenderModePart, canvasRenderModeId, match3Camera, windowIds)

void UIWindowCanvasRenderModePart::OnInit() {
    UIMainController::OnWindowAdded.Add(this, &UIWindowCanvasRenderModePart::Hook);
    UIMainController::OnWindowRemoved.Add(this, &UIWindowCanvasRenderModePart::Unhook);
    for (const std::string& id : windowIds) {
        Hook(id);
    }
}

void UIWindowCanvasRenderModePart::OnDisable() {
    UIMainController::OnWindowAdded.RemoveAll(this);
    UIMainController::OnWindowRemoved.RemoveAll(this);
    for (const std::string& id : std::vector(appliedWindows)) {
        Unhook(id);
    }
}

void UIWindowCanvasRenderModePart::Hook(std::string id) {
    bool isNew = std::ranges::count(windowIds, id) && !std::ranges::count(appliedWindows, id);
    ui::UIBaseWindow* window = isNew ? UIMainController::Instance()->GetWindow(id) : nullptr;
    // Finding it may have made it, and then it is hooked by now.
    if (window && !std::ranges::count(appliedWindows, id)) {
        window->OnWindowOpen.Add(this, &UIWindowCanvasRenderModePart::SetCanvasRenderMode);
        window->OnWindowClosed.Add(this, &UIWindowCanvasRenderModePart::RevertCanvasRenderMode);
        appliedWindows.push_back(id);
    }
}

void UIWindowCanvasRenderModePart::Unhook(std::string id) {
    if (std::erase(appliedWindows, id) == 0 || !UIMainController::HasInstance()) {
        return;
    }
    ui::UIBaseWindow* window = UIMainController::FindMadeWindow(id);
    if (window) {
        window->OnWindowOpen.RemoveAll(this);
        window->OnWindowClosed.RemoveAll(this);
    }
    if (!window || window->IsWindowVisible()) {  // it may have gone while it was open
        RevertCanvasRenderMode();
    }
}

// What stands in front of a window of the park would move with it.
void UIWindowCanvasRenderModePart::FreezePark(bool freeze) const {
    auto* park = match3Camera ? nullptr : park::CameraController::Instance();
    if (park) {
        park->IsFreezed = freeze;
    }
}

void UIWindowCanvasRenderModePart::SetCanvasRenderMode() {
    isSet = true;
    FreezePark(true);
    UIMainController::Instance()->canvasRendererModeController->ApplyMode(canvasRenderModeId,
                                                                          engine::Camera::Main());
}

void UIWindowCanvasRenderModePart::RevertCanvasRenderMode() {
    if (std::exchange(isSet, false)) {
        FreezePark(false);
        UIMainController::Instance()->canvasRendererModeController->RevertMode();
    }
}

}  // namespace events
