#include "events/referrals/UIReferralWindow.h"
#include "tutorials/UIFUEObject.h"
#include "ui/windows/UIMainController.h"

namespace events {

// The friends' queue: its icon, and the button that makes it longer.
class UIFUEObjectReferrals : public tutorials::UIFUEObject {
    REFLECTED(tutorials::UIFUEObject)

    void OpenReferralsPopup() {
        auto* popup = ui::Window<UIReferralWindow>();
        if (!popup) {
            return CloseFue();
        }
        Hold(*popup);
        popup->OpenWindow();
        WhenReady(*popup, [this, popup = engine::Ref(popup)] {
            ShowNext(popup ? &popup->shareButton->Object() : nullptr);
        });
    }
};

FIELDS(UIFUEObjectReferrals)
METHODS(UIFUEObjectReferrals, OpenReferralsPopup)

}  // namespace events
