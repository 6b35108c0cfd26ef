#include "sharing/UIVelmShareWindow.h"

#include "analytics/AnalyticsController.h"
#include "analytics/AnalyticsWords.h"
#include "analytics/DTOFriends.h"
#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "engine/canvas/Canvas.h"
#include "game/GameController.h"
#include "settings/GameSettings.h"
#include "sharing/SharingManager.h"
#include "sharing/SharingSettings.h"
#include "ui/screen/IGameScreen.h"

namespace sharing {

using ui::UIAnimationMode;

FIELDS(UIVelmShareWindow, buttonsBlockTrans, windowBlockTrans, logoBlock, maxCameraSortOrder,
       playerName, sharingButton, sharingToFacebookButton)
METHODS(UIVelmShareWindow, OnSubmitButtonAction, OnDeclineButtonAction)

static std::string Say(const std::string& key) {
    return core::Language::Get(key, "Common");
}

void UIVelmShareWindow::OnOpenWindow() {
    if (const SharingItem* park = core::Settings::Get<SharingSettings>().GetItem("Park")) {
        SetData(Say(park->title), Say(park->subject), Say(park->body), park->imagePath);
    }
    playerName->SetText(game::GameController::GetUserInput("name"));
    const auto& settings = core::Settings::Get<settings::GameSettings>().sharingSettings;
    sharingButton->SetActive(settings.enableShare);
    sharingToFacebookButton->SetActive(settings.enableFBShare);
    windowBlockTrans->HideElement(UIAnimationMode::Immediate);
    buttonsBlockTrans->ShowElement(UIAnimationMode::Immediate);
    if (ui::IGameScreen* park = ui::IGameScreen::Find()) {
        park->HideHUD();
    }
}

void UIVelmShareWindow::CloseWindow() {
    taking.Stop();
    RemoveLogo();
    UIShareWindow::CloseWindow();
    if (ui::IGameScreen* park = ui::IGameScreen::Find()) {
        park->ShowDefaultPanel();
    }
}

void UIVelmShareWindow::OnSubmitButtonAction() {
    if (!taking.IsRunning()) {
        buttonsBlockTrans->HideElement(UIAnimationMode::Immediate);
        taking = ScreenShotCoroutine().Start();
    }
}

engine::Routine UIVelmShareWindow::ScreenShotCoroutine() {
    engine::Ref<engine::Camera> camera = engine::Camera::Main();
    if (!camera) {
        co_return;
    }
    logo = &logoBlock->Make();
    auto& canvas = logo->Need<engine::Canvas>();
    canvas.camera = camera;
    canvas.order = maxCameraSortOrder;
    canvas.Fit();
    onCaptureScreenShot();
    co_await SharingManager::Instance()->GetScreenShot(path, camera, mainImage);
    RemoveLogo();
    windowBlockTrans->ShowElement(UIAnimationMode::Default);
}

void UIVelmShareWindow::RemoveLogo() {
    if (logo) {
        logo->Destroy();
    }
}

void UIVelmShareWindow::OnShareButtonAction() {
    UIShareWindow::OnShareButtonAction();
    analytics::AnalyticsController::Call(
        &analytics::ISocialHandler::Share,
        {.type = analytics::AnalyticsWords::SHARE_TYPE_APP,
         .screenSource = analytics::AnalyticsWords::SHARE_SCREEN_SOURCE_DEFAULT,
         .triggeredBy = analytics::AnalyticsWords::SHARE_TRIGGERED_BY_USER});
}

}  // namespace sharing
