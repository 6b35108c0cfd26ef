#include "analytics/DTOSocialConnect.h"
#include "engine/base/IfAlive.h"
#include "events/windows/UISpecialEventPopup.h"
#include "mainscreen/account/KorvaneIdOverlayManager.h"

namespace mainscreen {

// Invites the player to keep their park with the maker's account.
class UIKorvaneIdPopup : public events::UISpecialEventPopup {
    REFLECTED(events::UISpecialEventPopup)

    void ClickKorvaneIdButtonAction() {
        KorvaneIdOverlayManager::ShowOverlay(
            analytics::DTOSocialConnect::SOURCE_KORVANEID_POPUP,
            engine::IfAlive(this, &UIKorvaneIdPopup::KorvaneIdCallback));
    }

    // Whoever couldn't be shown anything is told so already, and may try again.
    void KorvaneIdCallback(bool isDone) {
        if (isDone) {
            ClosePopupAccepted();
        }
    }
};

FIELDS(UIKorvaneIdPopup)
METHODS(UIKorvaneIdPopup, ClickKorvaneIdButtonAction)

}  // namespace mainscreen
