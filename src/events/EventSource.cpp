#include "events/EventController.h"
#include "game/products/ShownSource.h"

namespace events {

// A live event as a present: for so many seconds, or so much longer when it runs already.
class EventSource : public game::ShownSource, public game::IInfinityTimer {
    REFLECTED(game::ShownSource)

    std::string eventID;
    int priority = 0;

    void DoAction(int count) override {
        if (auto* events = EventController::Instance()) {
            events->StartLocally(eventID, count, priority);
        }
    }
    int GetProductBalance() const override { return 0; }
};

FIELDS(EventSource, eventID, priority)

}  // namespace events
