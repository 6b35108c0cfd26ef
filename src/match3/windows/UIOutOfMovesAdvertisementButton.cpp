#include "match3/windows/UIOutOfMovesAdvertisementButton.h"

#include "match3/hud/HUDController.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/windows/UIOutOfMovesWindow.h"

namespace match3 {

FIELDS(UIOutOfMovesAdvertisementButton, placement, adsButton, originPlayButtom, parentWindow,
       additionalMoves)
METHODS(UIOutOfMovesAdvertisementButton, OnShowButtonClick)

void UIOutOfMovesAdvertisementButton::ActivateButton() {
    bool isReady = false;  // Awaits AdvertisementManager: its IsReady(placement).
    bool isFree = UIOutOfMovesWindow::IsFree();
    adsButton->SetActive(isReady && !isFree);
    originPlayButtom->SetActive(!isReady && !isFree);
}

void UIOutOfMovesAdvertisementButton::OnShowButtonClick() {
    // Awaits AdvertisementManager: Show(placement).
}

void UIOutOfMovesAdvertisementButton::OnCompleteVideo(const std::string&,
                                                      const std::string& watched) {
    if (watched != placement) {
        return;
    }
    ActivateButton();
    if (!SessionAssistant::Logic() || !parentWindow->IsWindowVisible()) {
        return;
    }
    SessionAssistant::SetMovesCount(SessionAssistant::MovesCount() + additionalMoves);
    if (SessionAssistant::MovesCount() > 0) {
        SessionAssistant::Main().ContinueSession();
    }
    HUDController::RefreshBoosterButton();
    HUDController::HideAlice(false);
    parentWindow->ClosePopupAccepted();
}

}  // namespace match3
