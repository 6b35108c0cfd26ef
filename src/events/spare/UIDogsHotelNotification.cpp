#include "events/CompositeEventItem.h"
#include "events/icons/UIRewardEventNotification.h"
#include "events/parts/StartCutscenePart.h"

namespace events {

// The icon of an event that begins with a scene: whoever hasn't seen that to its end sees it first.
class UIDogsHotelNotification : public UIRewardEventNotification {
    REFLECTED(UIRewardEventNotification)

    void OnSelect() override {
        const auto& event = dynamic_cast<CompositeEventItem&>(Item());
        auto* start = event.GetPart<StartCutscenePart>();
        if (start && !start->Viewed()) {
            start->StartEvent();
        } else {
            Item().ShowPopup();
        }
    }
};

FIELDS(UIDogsHotelNotification)

}  // namespace events
