#include "events/icons/UIEventNotification.h"
#include "events/spin/SpinEventItem.h"

namespace events {

// The icon of a wheel. Statistics tell who has come by it.
class UISpinNotification : public UIEventNotification {
    REFLECTED(UIEventNotification)

    void OnSelect() override {
        if (auto* wheel = dynamic_cast<SpinEventItem*>(&Item())) {
            wheel->openPopupType = SpinEventItem::OpenPopupByType::Icon;
        }
        UIEventNotification::OnSelect();
    }
};

FIELDS(UISpinNotification)

}  // namespace events
