#include "levelscreen/windows/UIOutOfMovesAdvertisementButton.h"

#include "levelscreen/hud/HUDController.h"
#include "levelscreen/windows/UIOutOfMovesWindow.h"
#include "match3/moves/SessionAssistant.h"

namespace levelscreen {

using match3::SessionAssistant;

FIELDS(UIOutOfMovesAdvertisementButton, originPlayButtom, parentWindow, additionalMoves, coinsOffer,
       videoOffer)

void UIOutOfMovesAdvertisementButton::ActivateButton() {
    const bool isReady = IsReady();
    bool isFree = UIOutOfMovesWindow::IsFree();
    button->SetActive(isReady && !isFree);
    originPlayButtom->SetActive(!isReady && !isFree);
    if (coinsOffer && videoOffer) {
        videoOffer->SetActive(isReady && !isFree);
        coinsOffer->SetActive(!isReady || isFree);
    }
}

void UIOutOfMovesAdvertisementButton::OnCompleteVideo() {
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

}  // namespace levelscreen
