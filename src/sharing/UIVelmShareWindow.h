#pragma once

#include "engine/canvas/Label.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Template.h"
#include "sharing/UIShareWindow.h"
#include "ui/anim/UIElementBaseAnimation.h"

namespace sharing {

// Takes a photograph of the park: first the player sees nothing but the park, then the picture with
// the game's name on it, and shares that.
class UIVelmShareWindow : public UIShareWindow {
    REFLECTED(UIShareWindow)
    static constexpr const char* File = "VelmShareWindow";

    engine::Ref<ui::UIElementBaseAnimation> buttonsBlockTrans;  // until the picture is taken
    engine::Ref<ui::UIElementBaseAnimation> windowBlockTrans;   // the picture
    // A canvas with the game's name. Only the camera sees it, so that nothing else of the interface
    // gets into the picture.
    engine::Ref<engine::Template> logoBlock;
    int maxCameraSortOrder = 100;  // of that canvas
    engine::Ref<engine::Label> playerName;
    engine::Ref<engine::SceneObject> sharingButton;
    engine::Ref<engine::SceneObject> sharingToFacebookButton;

    engine::Event<> onCaptureScreenShot;  // just before

    using UIShareWindow::CloseWindow;
    void CloseWindow() override;
    void OnOpenWindow() override;
    void OnCloseWindow() override { CloseWindow(); }
    void OnShareButtonAction() override;
    virtual void OnSubmitButtonAction();
    virtual void OnDeclineButtonAction() { OnCloseWindow(); }

protected:
    virtual engine::Routine ScreenShotCoroutine();

private:
    void RemoveLogo();

    engine::Ref<engine::SceneObject> logo;  // while the picture is taken
    engine::RoutineHandle taking;
};

}  // namespace sharing
