#include "engine/data/DataAsset.h"
#include "events/EventController.h"

namespace events {

// Has a live event do something, so that files can say it without code:
//
//     raiseEvent LiveEvents.ShowPopup NightPicnic
class EventsHelperSO : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    // Nothing when that event isn't there.
    void ShowPopup(std::string id) {
        EventItem* event = EventController::Find(id);
        if (event && event->IsAvailableAndInited()) {
            event->ShowPopup();
        }
    }
};

FIELDS(EventsHelperSO)
METHODS(EventsHelperSO, ShowPopup)

}  // namespace events
