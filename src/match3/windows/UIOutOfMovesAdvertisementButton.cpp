/*
 * Switches the out-of-moves offer between a video and coins, and pays out the moves once a video
 * was watched. The added moves go into the session before it continues and before the window
 * closes as accepted.
 */
#include "match3/windows/UIOutOfMovesAdvertisementButton.h"

#include "match3/hud/HUDController.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/windows/UIOutOfMovesWindow.h"

namespace match3 {

FIELDS(UIOutOfMovesAdvertisementButton, originPlayButtom, parentWindow, additionalMoves, coinsOffer,
       videoOffer)

void UIOutOfMovesAdvertisementButton::ActivateButton() {
    const bool isReady = IsReady();
    bool isFree = UIOutOfMovesWindow::IsFree();
    // One of these two buttons is active, depending on isReady; when the offer is free, neither
    // is.
    button->SetActive(isReady && !isFree);
    originPlayButtom->SetActive(!isReady && !isFree);
    if (coinsOffer && videoOffer) {
        videoOffer->SetActive(isReady && !isFree);
        coinsOffer->SetActive(!isReady || isFree);
    }
}

void UIOutOfMovesAdvertisementButton::OnCompleteVideo() {
    // The session or the window may have ended while the video ran; then no moves are added.
    if (!SessionAssistant::Logic() || !parentWindow->IsWindowVisible()) {
        return;
    }
    SessionAssistant::SetMovesCount(SessionAssistant::MovesCount() + additionalMoves);
    // The session continues only if the sum is positive: 0 left and 2 added make 2.
    if (SessionAssistant::MovesCount() > 0) {
        SessionAssistant::Main().ContinueSession();
    }
    HUDController::RefreshBoosterButton();
    HUDController::HideAlice(false);
    parentWindow->ClosePopupAccepted();
}

}  // namespace match3
