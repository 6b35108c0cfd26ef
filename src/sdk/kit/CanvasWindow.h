#pragma once

#include "engine/canvas/Button.h"
#include "engine/input/Keys.h"
#include "engine/scene/Template.h"
#include "sdk/kit/Window.h"
#include "ui/toolkit/TapSeries.h"

namespace sdk {

// In which all other windows of an overlay lie. While it is open, the back key is theirs. A sheet
// that has only just come takes no touch: it was meant for the one before.
class CanvasWindow : public Window, public ICanvasWindow, public engine::TakesBackKey {
    REFLECTED(Window)
    engine::Ref<engine::SceneObject> _headerContainer;
    engine::Ref<engine::SceneObject> _bodyContainer;
    engine::Ref<engine::SceneObject> _serviceWindowsContainer;
    engine::Ref<engine::SceneObject> _blackScreen;  // may be missing
    engine::Ref<engine::Button> _quitButton;
    engine::Ref<engine::Button> _overlayButton;

    // Made from its file, and closed.
    Window& AddChildWindow(const engine::Template& file);

    engine::Event<>& QuitButtonClickEvent() override { return _quitButton->clicked; }
    engine::Event<>& EcsapeButtonClickEvent() override { return _escaped; }
    engine::Event<>& OverlayButtonClickEvent() override { return _overlayButton->clicked; }
    void UpdateOverlayButtonVisibility(bool visible) override;
    void UpdateBlackScreenVisibility(bool visible) override;
    void RebuildByHeader(float height) override;

    void WhenEnabled() override;
    void WhenDisabled() override;
    bool WhenBackKeyPressed() override;
    void EachLateStep() override;

private:
    void ProtectSheets();

    engine::Event<> _escaped;
    ui::TapSeries _taps;
    double _openedAt = 0;  // when the last sheet came
};

}  // namespace sdk
