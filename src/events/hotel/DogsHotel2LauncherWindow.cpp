#include "events/hotel/DogsHotel2SpecialEventItem.h"

namespace events {

// Tells what the event is about, before it is launched.
class DogsHotel2LauncherWindow : public UIEventWindow {
    REFLECTED(UIEventWindow)

    void LaunchEvent() {
        ClosePopupAccepted();
        if (auto* event = dynamic_cast<DogsHotel2SpecialEventItem*>(Item())) {
            event->Launch();
        }
    }
};

FIELDS(DogsHotel2LauncherWindow)
METHODS(DogsHotel2LauncherWindow, LaunchEvent)

}  // namespace events
