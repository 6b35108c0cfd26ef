/*
 * Sets how far the park camera may zoom out, how long requests to the game server wait, and the
 * referral score of the player. The handlers are independent of one another. Empty input leaves
 * the zoom and the delay as they are, while the score is always asked for.
 */
#include "account/GameServer.h"
#include "engine/base/Format.h"
#include "park/camera/CameraController.h"
#include "sdk/modules/CoreServer.h"
#include "tools/cheats/TestPopup.h"

namespace tools {

using engine::Format;

METHODS(TestPopup, SetMaxCameraZoom, SetServerDelay, SetReferralScore)

void TestPopup::SetMaxCameraZoom() {
    auto* camera = park::CameraController::Instance();
    // There may be no camera, so the pointer is tested before use.
    if (maxZoomCameraInput->Text().empty() || !camera) {
        return;
    }
    camera->maxOrthographicSize = Need<float>(*maxZoomCameraInput);
    maxZoomCameraInput->SetText("");
    Say(Format("The park can be seen from {0}.", camera->maxOrthographicSize));
}

void TestPopup::SetServerDelay() {
    if (!serverDelayInput->Text().empty()) {
        const int seconds = Need<int>(*serverDelayInput);
        account::GameServer::Instance().ServerDelay = static_cast<float>(seconds);
        Say(Format("Each request waits for {0} seconds.", seconds));
    }
}

void TestPopup::SetReferralScore() {
    // Starts from Changes() and fills in the score alone, then hands that record to SaveUser.
    sdk::User changes = sdk::User::Changes();
    changes.ref_score = Need<int>(*refScoreInput);
    sdk::CoreServer::Instance().SaveUser(changes);
    Say(Format("Whoever has invited you hears of {0} levels.", changes.ref_score));
}

}  // namespace tools
