#include <utility>

#include "events/BaseEventPart.h"
#include "events/EventController.h"

namespace events {

// When its event ends while the game runs, the game server is asked what comes next.
class UpdateEventsOnEndPart : public EventPart {
    REFLECTED(EventPart)

    void OnInit() override {}
    void StartEvent() override { fromGame = true; }
    void UpdateEvent() override { fromGame = true; }
    void EndEvent() override {
        if (std::exchange(fromGame, false)) {
            EventController::Instance()->ReInit();
        }
    }

private:
    bool fromGame = false;  // no: it was over already when the save was read
};

FIELDS(UpdateEventsOnEndPart)

}  // namespace events
